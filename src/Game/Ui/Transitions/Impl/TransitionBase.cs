/*
 * Gives transitions a base whose defaults hold nothing up: no bar, no tips, ready and endable at
 * once. TransitionManager runs Init first and, for a change, Begin, then End and Destroy.
 */
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Themes;

namespace Tilewind.Ui.Transitions.Impl;

public abstract class TransitionBase : ITransition
{
    public virtual bool AllowShowingProgressBar => false;

    public virtual bool AllowShowingTips => false;

    public virtual bool CanBeEnded => true;

    public virtual bool ReadyToLoadScreen { get; protected set; } = true;

    public virtual void Init(TransitionData data, IConfig config, UiRect transitionsHolder, IGameEventManager? gameEventManager)
    {
    }

    public abstract Task PreloadAsync(IAssetsManager assetManager, IThemeManager themeManager);

    public virtual Task LoadTransitionScreenAsync(IAssetsManager assetManager, string uid) => Task.CompletedTask;

    /// <summary>
    /// False means that nothing could be shown; TransitionManager then calls Destroy and closes the
    /// curtain.
    /// </summary>
    public abstract bool Begin(ITransitionScreen screen, string uid, ScreenType previousScreen);

    public abstract bool IsLoaded();

    public virtual void Setup(IContext context)
    {
    }

    public abstract void End();

    public abstract bool IsShown();

    public virtual void PreLoadScreen()
    {
    }

    /// <summary>
    /// TransitionManager calls this after End as well as at its own destruction, though it keeps
    /// the instance for later changes.
    /// </summary>
    public virtual void Destroy()
    {
    }
}
