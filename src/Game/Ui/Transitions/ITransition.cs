using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Themes;

namespace Tilewind.Ui.Transitions;

/// <summary>Covers the screen while the next one is made.</summary>
public interface ITransition
{
    bool AllowShowingProgressBar { get; }

    bool AllowShowingTips { get; }

    bool CanBeEnded { get; }

    /// <summary>The next screen may be built below the cover now.</summary>
    bool ReadyToLoadScreen { get; }

    void Init(TransitionData data, IConfig config, UiRect transitionsHolder, IGameEventManager? gameEventManager);

    Task PreloadAsync(IAssetsManager assetManager, IThemeManager themeManager);

    Task LoadTransitionScreenAsync(IAssetsManager assetManager, string uid);

    /// <summary>False when there is nothing to show.</summary>
    bool Begin(ITransitionScreen screen, string uid, ScreenType previousScreen);

    bool IsLoaded();

    void Setup(IContext context);

    void End();

    /// <summary>The cover is fully up.</summary>
    bool IsShown();

    void PreLoadScreen();

    /// <summary>The change is over.</summary>
    void Destroy();
}
