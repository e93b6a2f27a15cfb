namespace Tilewind.Player.Login.Platforms;

/// <summary>A platform's client reported an error.</summary>
public sealed class PlatformSignInException(string? message) : Exception(message);
