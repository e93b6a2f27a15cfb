/*
 * Sends a tap to one of two callbacks, depending on whether the platform is linked. Setup supplies
 * the callbacks and SetState sets the text, the linked-only objects and the state that the tap
 * handler reads.
 */
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;

namespace Tilewind.Player.Views.SaveProgress;

/// <summary>The sign-in button of one platform.</summary>
public sealed class SaveProgressButton : QzvComponent
{
    [Authored]
    internal UiButton[] _buttons = [];

    [Authored]
    internal LocalizedTextPro _loginText = null!;

    /// <summary>Active while the platform is linked.</summary>
    [Authored]
    internal SceneObject[] _loggedInHolders = [];

    /// <summary>
    /// Holds LoggedIn, the enum's zero value, until SetState is first called.
    /// </summary>
    private SaveProgressButtonState _loggedInState;
    private Action? _loginCallback;
    private Action? _alreadyLoggedInCallback;

    public void Setup(Action? loginCallback, Action? alreadyLoggedInCallback) =>
        (_loginCallback, _alreadyLoggedInCallback) = (loginCallback, alreadyLoggedInCallback);

    public void SetState(SaveProgressButtonState state)
    {
        _loggedInState = state;
        bool isLoggedIn = state == SaveProgressButtonState.LoggedIn;
        // The two states other than LoggedIn share one text and differ only in their enum value.
        _loginText.SetTextId(isLoggedIn ? "SOCIAL_ALREADY_LOGGED_IN" : "SOCIAL_LOGIN_WHEN_LOGGED_BY_OTHER");
        _loggedInHolders.Enable(isLoggedIn);
    }

    public void Unsubscribe() => Setup(null, null);

    /// <summary>
    /// State and callback are read at tap time, so Setup and SetState may run after this wiring.
    /// </summary>
    protected override void OnCreated() => _buttons.ReplaceOnClick(() =>
        (_loggedInState == SaveProgressButtonState.LoggedIn ? _alreadyLoggedInCallback : _loginCallback)?.Invoke());

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Unsubscribe();
    }
}
