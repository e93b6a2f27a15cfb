/*
 * Copies the template given to the constructor in Init, keeps it hidden, and plays it between
 * Begin and End. Nothing is left to preload, so PreloadAsync is done at once and IsLoaded just
 * asks whether the copy is alive.
 */
using Tilewind.App.Audio;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Themes;

namespace Tilewind.Ui.Transitions.Impl;

/// <summary>Shows one template, once.</summary>
public sealed class NewLocationUnlockedTransition(SceneObject transitionPrefab) : TransitionBase
{
    private TransitionPrefab? _transition;

    public override void Init(TransitionData data, IConfig config, UiRect transitionsHolder, IGameEventManager? gameEventManager)
    {
        _transition = Templates.Copy(transitionPrefab, transitionsHolder, active: true).Get<TransitionPrefab>();
        _transition?.Hide(immediately: true);
    }

    public override Task PreloadAsync(IAssetsManager assetManager, IThemeManager themeManager) => Task.CompletedTask;

    public override bool IsLoaded() => _transition.IsAlive();

    public override bool Begin(ITransitionScreen screen, string uid, ScreenType previousScreen)
    {
        _transition.OrNull()?.Show();
        // False, when the copy is missing or gone, makes TransitionManager close its curtain
        // instead.
        return IsLoaded();
    }

    public override void End()
    {
        AudioProxy.PlaySound(TransitionSounds.Out);
        _transition.OrNull()?.Hide(immediately: false);
    }

    public override bool IsShown() => _transition.OrNull()?.IsShown == true;

    /// <summary>
    /// Drops only the reference, so the leaving clip started by End can play on; Begin then returns
    /// false until Init runs again.
    /// </summary>
    public override void Destroy() => _transition = null;
}
