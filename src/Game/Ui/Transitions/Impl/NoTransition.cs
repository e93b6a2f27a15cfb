/*
 * Lets a change pass uncovered: it reports itself loaded and shown at once, so nobody waits for
 * it. Begin keeps the two screens because End, which takes no arguments, plays the leaving sound
 * only on the way from the loading screen to MapScreen.
 */
using Tilewind.App.Audio;
using Tilewind.Content;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Themes;

namespace Tilewind.Ui.Transitions.Impl;

/// <summary>Shows nothing.</summary>
public sealed class NoTransition : TransitionBase
{
    private const string MapScreen = "MapScreen";

    private ScreenType _previousScreen;
    private string _currentScreen = "";

    public override Task PreloadAsync(IAssetsManager assetManager, IThemeManager themeManager) => Task.CompletedTask;

    public override bool Begin(ITransitionScreen screen, string uid, ScreenType previousScreen)
    {
        _currentScreen = uid;
        _previousScreen = previousScreen;
        return true;
    }

    public override bool IsLoaded() => true;

    public override void End()
    {
        if (_previousScreen == ScreenType.LoadingScreen && _currentScreen == MapScreen)
            AudioProxy.PlaySound(TransitionSounds.Out);
    }

    public override bool IsShown() => true;
}
