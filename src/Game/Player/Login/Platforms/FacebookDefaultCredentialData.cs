/*
 * Marks a credential as Facebook's by its type, adding no member.
 */
namespace Tilewind.Player.Login.Platforms;

public sealed class FacebookDefaultCredentialData : PlatformCredentialData;
