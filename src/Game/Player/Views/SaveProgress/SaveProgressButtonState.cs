namespace Tilewind.Player.Views.SaveProgress;

public enum SaveProgressButtonState
{
    /// <summary>The button's platform is linked.</summary>
    LoggedIn = 0,

    /// <summary>Another platform is linked.</summary>
    LoggedInByOther = 1,
    NotLoggedIn = 2,
}
