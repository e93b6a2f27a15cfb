/*
 * Registers what level play needs with the rest of the app: modals, screens, resource managers and
 * services. Each override receives the registry or context for one kind of object and only adds to
 * it; the class keeps no state of its own. Modals and screens are tied to an enum value, with a
 * controller type and a view presenter interface, while services are handed over as finished
 * instances.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Content;
using Tilewind.Content.Levels;
using Tilewind.Levels.OutOfMoves;
using Tilewind.Levels.Screens;
using Tilewind.Levels.SideMap;
using Tilewind.Levels.Starting;
using Tilewind.Levels.Success;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Containers;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Levels;

/// <summary>Level play and the screens before and after a level.</summary>
internal sealed class LevelsFeature : Feature
{
    public override void RegisterModals(ModalsBuilder modals)
    {
        // The three success modals share one presenter interface and differ in controller, so the
        // ModalsType value is what tells them apart.
        modals.RegisterView<LevelSuccessController, ILevelSuccessViewPresenter>(ModalsType.LevelSuccess);
        modals.RegisterView<LevelSuccessVerticalLBController, ILevelSuccessViewPresenter>(ModalsType.LevelSuccessVerticalLB);
        modals.RegisterView<LevelSuccessNoLBController, ILevelSuccessViewPresenter>(ModalsType.LevelSuccessNoLB);
        modals.RegisterView<OutOfMovesController, IOutOfMovesViewPresenter>(ModalsType.LevelOutOfMoves);
        modals.RegisterView<OutOfMovesBoosterOfferController, IOutOfMovesBoosterOfferViewPresenter>(
            ModalsType.OutOfMovesBoosterOfferModal);
        modals.RegisterView<GameEventLoseLevelWarningController, IGameEventLoseLevelWarningViewPresenter>(
            ModalsType.GameEventLoseLevelWarning);
        modals.RegisterView<StartLevelController, IStartLevelViewPresenter>(ModalsType.LevelStart);
        // Uses the same presenter interface as LevelStart, so a change to IStartLevelViewPresenter
        // affects both controllers.
        modals.RegisterView<SideMapStartLevelController, IStartLevelViewPresenter>(ModalsType.RoundStart);
        modals.RegisterView<StartLevelAdRewardController, IStartLevelAdRewardViewPresenter>(ModalsType.StartLevelAdReward);
        modals.RegisterView<NoMoreLivesController, INoMoreLivesViewPresenter>(ModalsType.MapNoMoreLives);
    }

    public override void RegisterScreens(IScreenRegisterer screens)
    {
        screens.RegisterView<LevelControllerWrapper, ILevelViewPresenter>(ScreenType.LevelScreen);
        // Starts loading the level view without waiting for it, so registration goes on at once.
        // The type arguments and screen type repeat those of the registration above and must
        // change with them.
        screens.PreloadView<LevelControllerWrapper, ILevelViewPresenter>(ScreenType.LevelScreen).Forget();
        screens.RegisterView<SideMapController, ISideMapViewPresenter>(ScreenType.SideMapScreen);
        // Shares ILevelViewPresenter with the main level screen but is not preloaded here.
        screens.RegisterView<SideMapLevelControllerWrapper, ILevelViewPresenter>(ScreenType.SideMapLevelScreen);
    }

    public override void AddStartupManagers(IIncrementalContext context) =>
        context.AddServiceToRegister<ILevelsOrderingManager>(new LevelsOrderingManager());

    public override void AddResourceManagers(IIncrementalContext context, List<ISpecializedResourceManager> screenResources)
    {
        // One instance serves both as the registered service and as an entry in the screen
        // resources. Creating a second one would split its state between the two uses.
        var mainProgression = new MainProgressionResourceManager();
        context.AddServiceToRegister<IMainProgressionResourceManager>(mainProgression);
        screenResources.Add(mainProgression);
        // With no type argument given, the service is registered under its own class, whereas its
        // neighbours are registered under an interface.
        context.AddServiceToRegister(new SpawnerSettingsManager());
        context.AddServiceToRegister<ILevelLoader>(new M3LLoader());
        context.AddServiceToRegister<IMatch3ResourceHelper>(new Match3ResourceHelper(editorMode: false));
    }

    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        context.AddServiceToRegister<ILevelByFlowProvider>(new LevelByFlowProvider());
        // The three starters are registered under their concrete classes, so code that asks for
        // one must name that class.
        context.AddServiceToRegister(new LevelStarter());
        context.AddServiceToRegister(new DebugLevelStarter());
        context.AddServiceToRegister(new SideMapLevelStarter());
    }
}
