using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Themes;

namespace Tilewind.Ui.Transitions;

/// <summary>A transition that covers the screen while the next one is built.</summary>
public interface ITransition
{
    bool AllowShowingProgressBar { get; }

    bool AllowShowingTips { get; }

    bool CanBeEnded { get; }

    /// <summary>True once the next screen may be built behind the cover.</summary>
    bool ReadyToLoadScreen { get; }

    void Init(TransitionData data, IConfig config, UiRect transitionsHolder, IGameEventManager? gameEventManager);

    Task PreloadAsync(IAssetsManager assetManager, IThemeManager themeManager);

    Task LoadTransitionScreenAsync(IAssetsManager assetManager, string uid);

    /// <summary>Starts the transition; false when there is nothing to show.</summary>
    bool Begin(ITransitionScreen screen, string uid, ScreenType previousScreen);

    bool IsLoaded();

    void Setup(IContext context);

    void End();

    /// <summary>Whether the cover is fully visible.</summary>
    bool IsShown();

    void PreLoadScreen();

    /// <summary>Removes the transition when the screen change is over.</summary>
    void Destroy();
}
