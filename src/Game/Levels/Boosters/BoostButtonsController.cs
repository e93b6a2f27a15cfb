/*
 * Creates the booster buttons of a level and links each one to the handler that applies its
 * booster. InitializeByContext must run first, since InitButtonsForLevel uses the services it
 * stores; that method then hides, reopens or adds buttons by booster id. A button's press and
 * release come back through OnBoostEnable and OnBoostDisable, which track the armed booster, raise
 * the public events and switch the hints. The buttons, handlers and id lookup are filled together
 * in TryAdd and emptied together in ReleaseByContext.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Languages;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Core.Components;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Hints;
using Tilewind.Meta.Tutorials;
using Tilewind.Player;
using Tilewind.Ui.OverlayDialogs;

namespace Tilewind.Levels.Boosters;

/// <summary>The row of booster buttons under the board.</summary>
public sealed class BoostButtonsController
    : QzvComponent, IBoostButtonsController, IContextInitializable, IContextReleasable
{
    /// <summary>
    /// Limits the buttons made in one call of InitButtonsForLevel. BoosterBarTemplate is wide
    /// enough for the same number.
    /// </summary>
    private const int MostNewButtons = 4;

    /// <summary>
    /// The first value goes to the first canvas in _hideToHide and the second to the second, so the
    /// order of that array matters.
    /// </summary>
    private static readonly int[] s_hideSortOrders = [-2, -1];

    [Authored]
    internal BoostResources _boostResources = null!;

    /// <summary>The two parts of the level screen that lie behind the description of a booster.</summary>
    [Authored]
    internal UiCanvas[] _hideToHide = [];

    [Authored]
    internal UiImage? _seperatorLine;

    [Authored]
    internal UiImage? _seperatorLineShadow;

    [Authored]
    internal OverlayDialogConfig _overlayDialogConfig = new() { DisableClickToHide = true };

    private readonly List<IBoostHolder> _boostHolders = [];
    /// <summary>
    /// HandlerOf searches this list by booster type, so two handlers of one type would both resolve
    /// to the earlier one.
    /// </summary>
    private readonly List<BoostHandlerBase> _handlers = [];
    private readonly Dictionary<string, IBoostHolder> _buttonsDict = [];

    private IContext _context = null!;
    private IPlayerManager _playerManager = null!;
    private ITutorialPlaybackController _tutorials = null!;
    private HintSystem _hintSystem = null!;
    private IDictionary<string, BoosterConfig>? _boosterConfigs;
    /// <summary>
    /// The armed booster, or null while none is armed.
    /// </summary>
    private IBoostHolder? _currentBoost;

    private int[] _defaultSortOrders = [];

    /// <summary>
    /// Starts with a handler that does nothing, so it can be raised without a null check.
    /// </summary>
    public event Action<BoostWrapper> OnBoostEnabled = static _ => { };

    public event Action<BoostWrapper> OnBoostDisabled = static _ => { };

    public void InitializeByContext(IContext context)
    {
        _context = context;
        _playerManager = context.Resolve<IPlayerManager>();
        _tutorials = context.Resolve<ITutorialPlaybackController>();
        _hintSystem = context.Resolve<HintSystem>();
        _boosterConfigs = context.Resolve<IConfig>().Get<BoosterConfig>();
    }

    /// <summary>Keeps nothing, because the buttons are destroyed with their level.</summary>
    public void ReleaseByContext(IContext context)
    {
        // Buttons that are already gone are filtered out, so Destroy is called only on live ones.
        foreach (Component button in _boostHolders.OfType<Component>().Where(static button => button.IsAlive()))
            button.SceneObject.Destroy();

        // If old entries stayed, the next level would find them by id and reopen destroyed buttons
        // instead of making new ones.
        _boostHolders.Clear();
        _handlers.Clear();
        _buttonsDict.Clear();
        _currentBoost = null;
    }

    public void InitButtonsForLevel(ILevel level)
    {
        IReadOnlyList<string> eligible = level.Config.TrueEligibleBoosts();
        // With no eligible boosters, the row and the saved sort orders stay as they are.
        if (eligible.Count == 0)
            return;

        // Buttons are hidden rather than destroyed, so that a later level can reopen them with
        // their handlers and subscriptions intact.
        foreach ((string uid, IBoostHolder button) in _buttonsDict)
        {
            if (!eligible.Contains(uid))
                button.Hide();
        }

        int added = 0;
        // Without an inventory the list is empty and no button is added, but the sort orders below
        // are still saved.
        foreach (string uid in _playerManager.PlayerInventory?.GetBoosterCounts(eligible).Keys.ToArray() ?? [])
        {
            // Only a successful TryAdd raises the count. Five new valid ids therefore give four
            // buttons and one logged error, while reopened buttons use up no place.
            if (added >= MostNewButtons)
                QzvDebug.LogError(LogCat.Match3, $"Can not use more then 4 boosts, {uid} is skipped");
            else if (_boosterConfigs is null || !_boosterConfigs.TryGetValue(uid, out BoosterConfig config))
                QzvDebug.LogError(LogCat.Match3, $"Boost {uid} not found in the config");
            else if (_buttonsDict.TryGetValue(uid, out IBoostHolder? button))
                Reopen(button, level);
            else if (TryAdd(config, level))
                added++;
        }

        // Saved for ResetCanvas. This must run while the canvases have their normal orders,
        // because after HideCanvas it would record -2 and -1.
        _defaultSortOrders = [.. _hideToHide.Select(static canvas => canvas.Order)];
    }

    public void Refresh(bool enableButton)
    {
        // Goes through the handlers, whose OnRefreshEvent passes the flag on to whoever
        // subscribed.
        foreach (BoostHandlerBase handler in _handlers)
            handler.Refresh(enableButton);
    }

    public void Hint(string boosterName, float cycleTime, int cycles)
    {
        foreach (IBoostHolder button in _boostHolders.Where(button => button.Id == boosterName))
            button.Hint(cycleTime, cycles);
    }

    public void StopHint() => _boostHolders.ForEach(static button => button.StopHint());

    public void LockInput(bool isLocked) => _boostHolders.ForEach(button => button.Lock(isLocked));

    protected override void OnDestroyed() => OnBoostEnabled = static _ => { };

    private void Reopen(IBoostHolder button, ILevel level)
    {
        // The tutorial status is worked out anew, because the player may have won the introducing
        // level since the button was made. The handler needs it too, as it decides whether a use
        // costs a booster.
        bool isTutorialLevel = CheckIfTutorialLevelForBoost(button.Id, out string levelName);
        HandlerOf(button).RefreshTutorialStatus(isTutorialLevel);
        button.RefreshOnReopen(level, isTutorialLevel, levelName);
        button.Show();
    }

    private bool TryAdd(BoosterConfig config, ILevel level)
    {
        BoostHandlerBase handler = BoostHandlerBase.MakeHandler(config);
        // MakeHandler logs a failure and returns a handler without an id. Checking here, before a
        // button exists, leaves nothing to undo.
        if (handler.Id.Length == 0)
            return false;

        bool isTutorialLevel = CheckIfTutorialLevelForBoost(handler.Id, out string levelName);
        // The handler is initialised before the button receives it, because its Count and
        // Inventory read the player manager stored here.
        handler.Init(
            _context.Resolve<IGridController>(),
            _context.Resolve<IInputController>(),
            _context.Resolve<GameController>(),
            _playerManager,
            _context.Resolve<IEventDispatcher>(),
            isTutorialLevel);
        IBoostHolder button = CreateButton(handler.Id);
        button.Init(
            _context,
            handler,
            _boostResources,
            level,
            isTutorialLevel,
            isTutorialPassed: !_tutorials.IsLevelBusyWithTutorial(level.LevelUid, level.Stage),
            levelName);
        // Subscribed once, when the button is made. Reopen must not subscribe again, or each press
        // would be handled twice.
        button.OnPressed += OnBoostEnable;
        button.OnReleased += OnBoostDisable;
        button.OnSpeechBubbleShown += ShowLockedBoosterSpeechBubble;
        _handlers.Add(handler);
        // Add throws on a repeated id. InitButtonsForLevel looks an id up first and sends known
        // ones to Reopen.
        _buttonsDict.Add(handler.Id, button);
        return true;
    }

    private IBoostHolder CreateButton(string uid)
    {
        // The template must be registered under this name and have a BoostButton on its root,
        // since neither result is checked for null.
        SceneObject copy = Templates.Copy(Templates.Get(BoostButtonTemplate.Name)!, Transform);
        copy.Name = $"BoosterItem-{uid}";
        copy.Transform.MoveToBack();
        IBoostHolder button = copy.Get<BoostButton>()!;
        _boostHolders.Add(button);
        return button;
    }

    /// <summary>Whether the player has not yet won the level that introduces the booster.</summary>
    private bool CheckIfTutorialLevelForBoost(string uid, out string levelName)
    {
        levelName = "";
        // A booster without an introducing level is never in its tutorial, and its level name
        // stays empty.
        if (_tutorials.TutorialLevelUidByBooster?.GetValueOrDefault(uid) is not { Length: > 0 } levelUid)
            return false;

        // The name is set even if the result is false, so callers get it for a level that is
        // already won.
        levelName = _context.Resolve<ILevelsOrderingManager>().GetLevelName(levelUid);
        // Stage 0 counts as not yet won and stage 1 as won. With tutorials switched off the answer
        // is false at either stage.
        return PlayerProfileLocal.IsTutorialEnabled() && _context.Resolve<ILocationManager>().GetLevelStage(levelUid) < 1;
    }

    /// <summary>
    /// Throws if no handler has the button's type, so a button must not outlive its handler's entry
    /// in the list.
    /// </summary>
    private BoostHandlerBase HandlerOf(IBoostHolder button) => _handlers.First(handler => handler.Type == button.BoosterItem);

    /// <summary>Leaves one booster's button above the description of its booster.</summary>
    public void HideCanvas(string boosterUid)
    {
        foreach ((string uid, IBoostHolder button) in _buttonsDict)
            button.ToggleHighlight(uid == boosterUid);

        SetOrders(s_hideSortOrders);
    }

    public void ResetCanvas()
    {
        foreach (IBoostHolder button in _buttonsDict.Values)
            button.ToggleHighlight(false);

        SetOrders(_defaultSortOrders);
    }

    /// <summary>Applies a level's sprites and colours to the booster bar.</summary>
    public void UpdateBoosterSprites(Sprite? background, Sprite? highlight, Tint separator, Tint separatorShadow)
    {
        // Reaches only buttons that exist now, so a button added later needs another call.
        foreach (IBoostHolder button in _boostHolders)
        {
            button.BoostBgImage?.Sprite = background;
            button.BoostBgHighlightImage?.Sprite = highlight;
        }

        _seperatorLine.OrNull()?.Color = separator;
        _seperatorLineShadow.OrNull()?.Color = separatorShadow;
    }

    /// <summary>Shows a speech bubble that names the level at which a booster unlocks.</summary>
    public void ShowLockedBoosterSpeechBubble(Transform anchor, string levelName)
    {
        // The config is shared by all locked buttons, so every field that describes the bubble is
        // written again on each call.
        _overlayDialogConfig.TargetTransform = anchor;
        _overlayDialogConfig.DisplayType = DisplayType.FloatingText;
        _overlayDialogConfig.TextToDisplay = LocalizationManagerHelper.LevelUnlockKey;
        _overlayDialogConfig.TextArgs = [levelName];
        _overlayDialogConfig.ShowBackground = false;
        _overlayDialogConfig.IsMatch3Specific = true;
        _context.Resolve<IOverlayDialogManager>().ShowOverlayDialog(_overlayDialogConfig);
    }

    private void SetOrders(int[] orders)
    {
        // Applies both orders or neither. This also makes ResetCanvas harmless before any orders
        // have been saved.
        if (_hideToHide.Length != s_hideSortOrders.Length || orders.Length != _hideToHide.Length)
            return;

        for (int i = 0; i < orders.Length; i++)
            _hideToHide[i].OrNull()?.Order = orders[i];
    }

    private void OnBoostEnable(IBoostHolder button)
    {
        // Pressing the armed button again does not finish it. For another button, Finish runs
        // before the new state is set, because a release raised by it would clear _currentBoost
        // and turn the hints back on.
        if (_currentBoost is { } other && other != button)
            other.Finish();

        _currentBoost = button;
        OnBoostEnabled(new BoostWrapper(button, HandlerOf(button)));
        _hintSystem.SetHintsActiveAndEnabled(false);
    }

    private void OnBoostDisable(IBoostHolder button)
    {
        // Cleared before the event is raised, so a listener that arms another booster does not
        // cause this one to be finished again.
        _currentBoost = null;
        OnBoostDisabled(new BoostWrapper(button, HandlerOf(button)));
        _hintSystem.SetHintsActiveAndEnabled(true);
    }
}
