namespace Tilewind.Player.Login;

/// <summary>This machine has no sign-in of its own: the player is known by the id that the game made.</summary>
public sealed class FirebaseSignInManager : ISignInManager
{
    public Task Initialize() => Task.CompletedTask;

    public IReadOnlyList<AccountType> GetAuthSources() => [];

    public void Reset()
    {
        // Nobody is signed in.
    }
}
