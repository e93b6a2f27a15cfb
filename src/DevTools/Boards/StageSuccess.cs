/*
 * Sets up the success modal of a won level under a given parent, with its own controller and
 * service context. The constructor copies the modal's template, fills and registers the context,
 * hands the controller first the context and then the view, and leaves the copy inactive. Show
 * then passes a level to the controller and shows it. Services that are not built here are StandIn
 * proxies, which return defaults or the answers given to them.
 */
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Core.Routines;
using Tilewind.Core.Ticks;
using Tilewind.Levels.Characters;
using Tilewind.Levels.Success;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Carrots;
using Tilewind.Meta.DiscoBalls;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Trivia;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Ads;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Inputs;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Themes;

namespace Tilewind.DevTools.Boards;

/// <summary>Shows the screen after a won level without the game around it.</summary>
public sealed class StageSuccess
{
    private readonly IncrementalContext _context = new();

    /// <summary>
    /// The order matters: AddServices has filled and registered the context before Controller.Init
    /// receives it. Without a screens builder, a proxy takes its place.
    /// </summary>
    public StageSuccess(Transform parent, IConfig config, ILocalizationManager texts, IScreensBuilder? screens = null)
    {
        SceneObject copy = Templates.Copy(Templates.Get("LevelSuccessNoLBModal")!, parent);
        View = copy.Get<LevelSuccessBaseViewPresenter>()!;
        AddServices(config, texts, screens ?? StandIn.For<IScreensBuilder>());
        Controller.Init(_context);
        Controller.SetView(View);
        // The copy is switched off last, so that building the stage shows nothing before Show is
        // called.
        copy.SetActive(false);
    }

    public LevelSuccessNoLBController Controller { get; } = new();

    public LevelSuccessBaseViewPresenter View { get; }

    /// <summary>
    /// Setup runs before each Controller.Show, so every call hands over its own level and carrots,
    /// with a new collection of event managers. There is no ad data, and no callback tells when the
    /// modal opens or closes.
    /// </summary>
    public void Show(ILevel level, CarrotsData carrots = default, bool canSendChallenge = false)
    {
        Controller.Setup(
            level,
            new GameEventMatch3ManagersCollection(),
            canSendChallenge,
            carrots,
            levelSuccessAdData: null,
            onShow: null,
            onHide: null);
        Controller.Show();
    }

    private void AddServices(IConfig config, ILocalizationManager texts, IScreensBuilder screens)
    {
        _context.AddServiceToRegister<IEventDispatcher>(new MessageDispatcher());
        _context.AddServiceToRegister<IAssetsManager>(new StagePictures());
        _context.AddServiceToRegister(new CurrencyIconsLoader(new StagePictures()));
        _context.AddServiceToRegister(config);
        _context.AddServiceToRegister(texts);
        _context.AddServiceToRegister(screens);
        _context.AddServiceToRegister<ICoroutineExecutor>(new SyncRoutineExecutor());
        _context.AddServiceToRegister<ITickSystem>(new UpdateTickSystem());
        _context.AddServiceToRegister<GenericResourceProvider>(new StageAssets());
        _context.AddServiceToRegister(StandIn.For<IModalsBuilder>());
        // The answers are told apart by type: a member that returns ScreenType gets LevelScreen,
        // and one that returns string gets the text "EpisodeScreen".
        _context.AddServiceToRegister(StandIn.For<IScreensManager>(ScreenType.LevelScreen, nameof(ScreenType.EpisodeScreen)));
        _context.AddServiceToRegister(StandIn.For<IVibrationsWrapper>());
        _context.AddServiceToRegister(StandIn.For<IGameEventResourceManager>());
        _context.AddServiceToRegister(StandIn.For<IGameEventManager>());
        // Two proxies are nested: members that return an ILocation get the inner one, whose string
        // members answer "flag".
        _context.AddServiceToRegister(StandIn.For<ILocationManager>(StandIn.For<ILocation>("flag")));
        _context.AddServiceToRegister(StandIn.For<ILockManager>());
        _context.AddServiceToRegister(StandIn.For<IPlayerManager>());
        _context.AddServiceToRegister(StandIn.For<IAccountManager>());
        _context.AddServiceToRegister(StandIn.For<IThemeManager>());
        _context.AddServiceToRegister(StandIn.For<IUIWalletManager>());
        _context.AddServiceToRegister(StandIn.For<ICityAssetsProvider>(Templates.Get(LevelCharacterTemplate.Name)!));
        _context.AddServiceToRegister(new GenericModalFactory());
        _context.AddServiceToRegister(StandIn.For<IChallengeOffer>());
        _context.AddServiceToRegister(StandIn.For<IInputManager>());
        _context.AddServiceToRegister(new SdbManager());
        _context.AddServiceToRegister(new VideoAdManager());
        _context.RegisterContext();
    }
}
