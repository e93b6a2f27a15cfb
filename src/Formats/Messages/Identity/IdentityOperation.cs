namespace Tilewind.Formats.Messages.Identity;

/// <summary>What an <see cref="IdentityRequest"/> asks for. The numbers are sent and never change.</summary>
public enum IdentityOperation
{
    SignInAnonymously = 0,
    SignIn = 1,
    Reload = 2,
    UpdateDisplayName = 3,
    Link = 4,
}
