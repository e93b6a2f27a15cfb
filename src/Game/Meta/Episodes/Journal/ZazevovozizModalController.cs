/*
 * Fills the travel journal and turns the taps on its entries into requests. Each showing attaches
 * the handlers and starts FillAsync, which builds one model per scene from the scene and task
 * managers and hands the finished list to the view. Playing, viewing and building are passed on as
 * messages through the event dispatcher, while a tap on an icon opens a postcard directly. Hiding
 * detaches the handlers again.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Meta.Flow;
using Tilewind.Meta.Hud;
using Tilewind.Player;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Episodes.Journal;

/// <summary>
/// The travel journal: lists all scenes, and leads to the next level, to building, to a replay or to a postcard.
/// </summary>
public sealed class ZazevovozizModalController : BaseModalsController<IZazevovozizModalViewPresenter>
{
    private const string AnalyticsFamily = "travel_journal";

    private IPlayerManager _playerManager = null!;
    private IEpisodicScenesManager _episodicScenesManager = null!;
    private IEpisodeTaskManager _episodeTaskManager = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private ILocalizationManager _localizationManager = null!;

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _playerManager = context.Resolve<IPlayerManager>();
        _episodicScenesManager = context.Resolve<IEpisodicScenesManager>();
        _episodeTaskManager = context.Resolve<IEpisodeTaskManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _localizationManager = context.Resolve<ILocalizationManager>();
    }

    protected override void OnShow()
    {
        base.OnShow();
        // Keeps a second showing without a hide in between from attaching the handlers twice,
        // which would send each request twice.
        Unsubscribe();
        View!.OnScenePlayClicked += PlayClickHandler;
        View.OnSceneViewClicked += SceneViewClickHandler;
        View.OnSceneBuildClicked += BuildClickHandler;
        View.OnSceneIconClicked += IconClickHandler;
        // Not awaited, so the journal can appear before the icons have loaded.
        FillAsync().Forget();
    }

    protected override void OnHide()
    {
        base.OnHide();
        Unsubscribe();
    }

    private void Unsubscribe()
    {
        if (View is null)
            return;

        View.OnScenePlayClicked -= PlayClickHandler;
        View.OnSceneViewClicked -= SceneViewClickHandler;
        View.OnSceneBuildClicked -= BuildClickHandler;
        View.OnSceneIconClicked -= IconClickHandler;
    }

    /// <summary>Each opening builds models of its own, so two openings that overlap don't disturb each other.</summary>
    private async Task FillAsync()
    {
        var scenes = new List<ZazevovozizSceneItemModel>();
        // The icons are awaited one after another, so the list keeps the order of the journey.
        foreach (ScenesConfig scene in _episodicScenesManager.OrderedScenes)
            scenes.Add(await BuildModelAsync(scene.Uid));

        // The view may have gone while the icons were loading, so it is checked again here instead
        // of being assumed from OnShow.
        View.OrNull()?.Setup(new ZazevovozizModalViewModel(scenes));
    }

    /// <summary>
    /// The city and country names are localized here, while the title, subtitle and info are passed
    /// on as text ids. Progress and task count belong together: three finished tasks out of five
    /// give 3 and 5.
    /// </summary>
    private async Task<ZazevovozizSceneItemModel> BuildModelAsync(string uid) => new()
    {
        SceneUid = uid,
        SceneCityName = _localizationManager.getLocalizedText(_episodicScenesManager.CityNameOf(uid)),
        SceneCountryName = _localizationManager.getLocalizedText(_episodicScenesManager.CountryNameOf(uid)),
        SceneCityItemTitle = _episodicScenesManager.CityTitleNameOf(uid),
        SceneSubTitle = _episodicScenesManager.SubTitleOf(uid),
        SceneUniqueInfo = _episodicScenesManager.UniqueInfoOf(uid),
        SceneOrder = _episodicScenesManager.OrderOf(uid),
        SceneIcon = await _episodicScenesManager.IconOf(uid),
        SceneProgress = _episodeTaskManager.GetProgressOf(uid).Count,
        SceneTaskCount = _episodeTaskManager.GetOrCreateConfigsOf(uid).Count,
        ZazevovozizItemState = StateOf(uid),
    };

    /// <summary>
    /// With a and b opened and b current but unfinished, a is Completed, b is InProgress and an
    /// unopened c is Locked. Once the tasks of b are done it falls through to the second test and
    /// becomes Completed, even while it is still the current scene.
    /// </summary>
    private ZazevovozizItemState StateOf(string uid)
    {
        IPlayer player = _playerManager.Player!;
        if (uid == player.CurrentEpisodeScene && !_episodeTaskManager.IsSceneCompleted(uid))
            return ZazevovozizItemState.InProgress;

        return player.OpenedEpisodeScenes.Contains(uid) ? ZazevovozizItemState.Completed : ZazevovozizItemState.Locked;
    }

    /// <summary>
    /// The request carries no scene, so the uid of the tapped entry doesn't affect which level
    /// follows.
    /// </summary>
    private void PlayClickHandler(string sceneUid)
    {
        OnCloseButtonClicked();
        HudTaps.Log(AnalyticsFamily, "play");
        _eventDispatcher.RequestLevelFlow(fromLevelButton: false, playHaptic: false);
    }

    /// <summary>The journal closes with the change of screen that follows.</summary>
    private void SceneViewClickHandler(string sceneUid)
    {
        if (string.IsNullOrEmpty(sceneUid))
            return;

        // Unlike the play and build handlers, this one doesn't close the journal itself.
        HudTaps.Log(AnalyticsFamily, "view");
        RequestScene<ViewEpisodicSceneEvent>(sceneUid);
    }

    private void BuildClickHandler(string sceneUid)
    {
        OnCloseButtonClicked();
        HudTaps.Log(AnalyticsFamily, "build");
        RequestScene<BuildEpisodicSceneEvent>(sceneUid);
    }

    private void IconClickHandler(string sceneUid)
    {
        // A tap on a locked or unfinished scene does nothing. IsVisible is asked after the picture
        // has loaded, so no postcard appears once the journal has been closed.
        if (_playerManager.Player!.OpenedEpisodeScenes.Contains(sceneUid) && _episodeTaskManager.IsSceneCompleted(sceneUid))
            ModalsBuilder.ShowSnapshotAsync(_episodicScenesManager, sceneUid, IsVisible).Forget();
    }

    /// <summary>
    /// The type of the message selects what is asked for, and the constraint guarantees the three
    /// arguments that Set fills in. The values must be set before the message is triggered.
    /// </summary>
    private void RequestScene<TRequest>(string sceneUid)
        where TRequest : Message<string, bool, ScreenType>
    {
        TRequest request = _eventDispatcher.GetMessage<TRequest>();
        // The current screen is read at the time of the tap, before the request can lead to
        // another one.
        request.Set(sceneUid, true, ScreensManager.GetCurrentScreenType());
        _eventDispatcher.TriggerEvent(request);
    }
}
