namespace Tilewind.Player.Login.Platforms.Apple;

/// <summary>The game's interface to Apple's sign-in client. Only platforms that support it register one.</summary>
public interface IAppleSignInClient
{
    /// <summary>
    /// Asks for the player's full name and e-mail address. One of the callbacks comes from a later <see cref="Update"/>.
    /// </summary>
    /// <param name="nonce">The hashed nonce.</param>
    /// <param name="onSuccess">Gets an <see cref="AppleIdCredential"/>, or a credential of another kind.</param>
    /// <param name="onError">Gets the authorization error's code and text.</param>
    void LoginWithAppleId(string nonce, Action<object> onSuccess, Action<int, string> onError);

    void Update();
}
