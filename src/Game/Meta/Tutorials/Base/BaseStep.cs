using System.Collections;
using System.Numerics;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Levels;
using Tilewind.Levels.Ending;
using Tilewind.Levels.Play.MainMap;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Tutorials.Highlighting;
using Tilewind.Player;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Tutorials.Base;

/// <summary>A tutorial step: a list of substeps that run one after another, and the waits and tools that they share.</summary>
/// <remarks>
/// Whatever a substep changes outside the step is registered with <see cref="Hold"/>, and is undone however the step ends:
/// finished, aborted, reset or failed.
/// </remarks>
public abstract class BaseStep : QzvComponent, IStep
{
    public const float TapThresholdTime = 0.5f;
    public const int TapPanelSortingOrderAboveHighlighted = 1000;
    public const int TapPanelSortingOrderBelowHighlighted = 100;
    private const float LongestBottomBarWaitSeconds = 15;
    private const float LongestEffectsWaitSeconds = 30;

    /// <summary>Swallows all touches while it is active.</summary>
    [Authored]
    internal SceneObject _screenLocker = null!;

    [Authored]
    internal string[] _requiredBoosters = [];

    [Authored]
    internal UiCanvas _tapPanelCanvas = null!;

    private readonly List<Substep> _substepsList = [];
    private readonly Stack<Action> _undoActions = new();
    private Substep? _currentSubStep;
    private double _tapThresholdFreeTime;
    private int _movesBeforeListening;
    private bool _isEndedEarly;
    private bool _wasPressed;
    private bool _subscriptionInvoked;

    public event Action? OnSubstepChangedEvent;

    public IReadOnlyList<string> RequiredBoosters => _requiredBoosters;

    public TutorialStepsPersistentExecutionHelper Helper { get; set; } = null!;

    public bool IsBlockingNonImmediatePopupsDisplay => Has(SubstepFlags.BlocksPopups);

    public bool IsBlockingMapScroll => Has(SubstepFlags.BlocksMapScroll);

    public bool IsForceShowingHUD => Has(SubstepFlags.ShowsHud);

    public bool ShouldBeHiddenBySideOverlay => Has(SubstepFlags.HiddenBySideOverlay);

    protected bool IsTapped { get; private set; }

    /// <summary>Where the last tap was, in screen pixels.</summary>
    protected Vector2 TapPosition { get; private set; }

    protected bool CanRegisterTap => FrameTime.Now > _tapThresholdFreeTime;

    /// <summary>True once a touch has begun on the tap panel after the threshold of <see cref="ResetTap"/>.</summary>
    protected bool IsAnyInput => _wasPressed || IsTapped;

    /// <summary>True once the player has made a move since <see cref="ListenForMove"/>.</summary>
    protected bool INTSubscriptionInvoked { get; private set; }

    protected IContext Context { get; private set; } = null!;

    protected IPlayerManager PlayerManager { get; private set; } = null!;

    protected IScreensManager ScreensManager { get; private set; } = null!;

    protected GenericHudManager HudManager => Context.Resolve<GenericHudManager>();

    protected IModalsManager ModalsManager { get; private set; } = null!;

    protected ICoroutineExecutor CoroutineExecutor { get; private set; } = null!;

    protected IEventDispatcher EventDispatcher { get; private set; } = null!;

    public virtual void Init(IContext context)
    {
        Context = context;
        PlayerManager = context.Resolve<IPlayerManager>();
        ScreensManager = context.Resolve<IScreensManager>();
        ModalsManager = context.Resolve<IModalsManager>();
        CoroutineExecutor = context.Resolve<ICoroutineExecutor>();
        EventDispatcher = context.Resolve<IEventDispatcher>();
    }

    /// <summary>Hides the step. A subclass calls this first and then adds its substeps.</summary>
    public virtual void Setup()
    {
        SceneObject.SetActive(false);
        _substepsList.Clear();
        _isEndedEarly = false;
    }

    public IEnumerator ExecuteStep()
    {
        SceneObject.SetActive(true);
        foreach (Substep substep in _substepsList)
        {
            _currentSubStep = substep;
            OnSubstepChangedEvent?.Invoke();
            yield return substep.Execute();

            if (substep.HasFailed)
                OnException();
            if (substep.IsAborted || _isEndedEarly)
                break;
        }

        End();
    }

    /// <summary>Stops the running substep, undoes what the step holds and hides it.</summary>
    public void Abort()
    {
        _currentSubStep?.Abort();
        End();
    }

    /// <param name="position">Where the tap panel was tapped, in screen pixels.</param>
    public void Tap(Vector2 position) => (IsTapped, TapPosition) = (CanRegisterTap, position);

    public void Press() => _wasPressed = CanRegisterTap;

    /// <summary>Returns the first active component of that type in the scene, or null.</summary>
    protected static T? FindInScene<T>()
        where T : class =>
        GameLoop.Current.Roots.Select(static root => root.SceneObject.GetInChildren<T>()).OfType<T>().FirstOrDefault();

    /// <summary>Waits until the condition holds, but no longer than <paramref name="seconds"/>.</summary>
    protected static IEnumerator WaitUntil(Func<bool> condition, float seconds)
    {
        for (double end = FrameTime.Now + seconds; !condition() && FrameTime.Now < end;)
            yield return null;
    }

    /// <summary>Presses the first button of an element as the player would.</summary>
    protected static void InvokeButtonClick(Component element) => element.SceneObject.GetInChildren<UiButton>()?.Click();

    /// <summary>Called when a substep's body has thrown, before the step ends.</summary>
    protected virtual void OnException()
    {
    }

    protected Substep AddSubstep(Func<IEnumerator>? body, SubstepFlags flags = SubstepFlags.None, Func<bool>? abortWhen = null)
    {
        var substep = new Substep(CoroutineExecutor, flags);
        substep.SetupExecutionCoroutine(body);
        substep.SetupAbortCondition(abortWhen);
        _substepsList.Add(substep);
        return substep;
    }

    /// <summary>Whether a modal or the level's menu is open, which tutorials must not cover.</summary>
    protected bool IsBelowWindow(LevelExitMenuController? menu) =>
        ModalsManager.IsShowingAModal(includingQueue: false) || menu.OrNull()?.IsOpen == true;

    /// <summary>Skips the substeps after the running one.</summary>
    protected void EndEarly() => _isEndedEarly = true;

    /// <summary>
    /// Registers what undoes a change. It runs at the next <see cref="Release"/>, at the latest when the step ends.
    /// </summary>
    protected void Hold(Action undo) => _undoActions.Push(undo);

    /// <summary>Undoes everything that is held, the latest change first.</summary>
    protected void Release()
    {
        while (_undoActions.TryPop(out Action? undo))
            undo();
    }

    protected void ShowHeld(SceneObject part)
    {
        part.SetActive(true);
        Hold(() => part.SetActive(false));
    }

    /// <summary>
    /// Lifts the elements of a type above the dimmer and returns the first; a missing one is logged and gives null.
    /// </summary>
    protected TutorialElementsHighlighter? Highlight(string elementType)
    {
        TutorialElementsHighlighter.EnableHighlightElementsOfType(elementType, enable: true);
        Hold(() => TutorialElementsHighlighter.EnableHighlightElementsOfType(elementType, enable: false));
        return TutorialElementsHighlighter.GetElementOfType(elementType);
    }

    protected IEnumerator LockScreenFor(float seconds)
    {
        _screenLocker.SetActive(true);
        yield return Wait.Seconds(seconds);
        _screenLocker.SetActive(false);
    }

    /// <summary>Puts the tap panel over everything and ignores taps for <see cref="TapThresholdTime"/>.</summary>
    protected void ResetTap()
    {
        _tapPanelCanvas.Order = TapPanelSortingOrderAboveHighlighted;
        IsTapped = _wasPressed = false;
        _tapThresholdFreeTime = FrameTime.Now + TapThresholdTime;
    }

    /// <summary>Shows the tap panel until the next <see cref="Release"/>, and resets it.</summary>
    protected void AwaitTaps()
    {
        ShowHeld(_tapPanelCanvas.SceneObject);
        ResetTap();
    }

    protected void SkipTapThreshold() => _tapThresholdFreeTime = FrameTime.Now;

    /// <summary>
    /// Lets highlighted elements take their own taps. Those that the step doesn't want pressed need
    /// <see cref="LeaveTapsToPanel"/>.
    /// </summary>
    protected void MoveTapPanelBelowHighlighted() => _tapPanelCanvas.Order = TapPanelSortingOrderBelowHighlighted;

    /// <summary>Lets taps on a highlighted part reach the tap panel below it until the next <see cref="Release"/>.</summary>
    protected void LeaveTapsToPanel(SceneObject part)
    {
        // A group that the part already has is switched by its owner.
        UiGroup group = part.Add<UiGroup>(static group => group.BlocksPointer = false);
        Hold(() => group.OrNull()?.Destroy());
    }

    protected void ListenForMove(int remainingMoves)
    {
        (INTSubscriptionInvoked, _movesBeforeListening) = (false, remainingMoves);
        Listen<RemainingMovesChanged>(IntSubscriber);
    }

    protected void Listen<TMessage>(Action<TMessage> listener)
        where TMessage : class, IEvent
    {
        EventDispatcher.AddListener(listener);
        Hold(() => EventDispatcher.RemoveListener(listener));
    }

    protected bool IsNotLevelScreen() => !ScreensManager.IsOnLevelScreen();

    protected bool IsNotMapScreen() => Helper.LastScreenType != ScreenType.EpisodeScreen || ScreensManager.IsTransitionInProgress;

    protected bool IsShowing(ModalsType modal) => ModalsManager.IsShowingModal(modal, includingHidingModals: false);

    /// <summary>Also waits for the HUD, which the intro of a new scene keeps away for longer than the effects last.</summary>
    protected IEnumerator WaitForTheLevelFXSequenceCompleted()
    {
        yield return WaitUntil(() => Helper.LeveFXSequenceCompleted, LongestEffectsWaitSeconds);
        yield return WaitUntil(
            () => HudManager.IsHudVisible || ModalsManager.IsShowingAModal(includingQueue: false), LongestBottomBarWaitSeconds);
    }

    protected IEnumerator WaitForBottomBarReady() =>
        WaitUntil(() => HudManager.BottomBarController.IsReady, LongestBottomBarWaitSeconds);

    protected IEnumerator WaitForTheBoardReady() => Wait.Until(() => Helper.BoardIsReady);

    protected IEnumerator WaitForLevelScreen() => Wait.While(IsNotLevelScreen);

    /// <summary>Waits for the main map; a side map does not count.</summary>
    protected IEnumerator WaitForMapScreen() => Wait.Until(() => Helper.LastScreenType == ScreenType.EpisodeScreen);

    protected IEnumerator WaitForNoModal() => Wait.While(() => ModalsManager.IsShowingAModal(includingQueue: false));

    protected IEnumerator WaitForAnyModal() => Wait.Until(() => ModalsManager.IsShowingAModal(includingQueue: false));

    /// <summary>Waits for a click inside one of the area's masks.</summary>
    protected IEnumerator MaskClickWaiter(MaskedClickArea area)
    {
        _subscriptionInvoked = false;
        area.ClickHandled += GenericSubscriber;
        Hold(() => area.ClickHandled -= GenericSubscriber);
        yield return Wait.Until(() => _subscriptionInvoked);
        area.ClickHandled -= GenericSubscriber;
    }

    protected IEnumerator DisableMenuButtonCoroutine()
    {
        DisableMenuButton();
        yield break;
    }

    protected IEnumerator EnableMenuButtonCoroutine()
    {
        EnableMenuButton();
        yield break;
    }

    /// <summary>Opens the level's menu as its button does, as soon as there is a level.</summary>
    protected IEnumerator InvokeMenuButton()
    {
        yield return WaitForLevelScreen();
        yield return Wait.Until(static () => FindInScene<LevelController>() is not null);
        FindInScene<LevelController>()?.OnControlMenuClicked();
    }

    protected void EnableMenuButton()
    {
        if (IsNotLevelScreen())
            QzvDebug.LogError(LogCat.Tutorial, "Called EnableMenuButton not on level screen");
        else
            FindInScene<LevelController>()?.SetMenuButtonInteractable(true);
    }

    /// <summary>Disables the level's menu button until the next <see cref="Release"/>.</summary>
    protected void DisableMenuButton()
    {
        if (IsNotLevelScreen())
        {
            QzvDebug.LogError(LogCat.Tutorial, "Called DisableMenuButton not on level screen");
            return;
        }

        LevelController? level = FindInScene<LevelController>();
        level?.SetMenuButtonInteractable(false);
        Hold(() => level.OrNull()?.SetMenuButtonInteractable(true));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _currentSubStep?.Stop();
        OnSubstepChangedEvent = null;
    }

    private bool Has(SubstepFlags flag) => _currentSubStep?.Flags.HasFlag(flag) == true;

    private void GenericSubscriber() => _subscriptionInvoked = true;

    // The message also announces the moves with which a level starts.
    private void IntSubscriber(RemainingMovesChanged message) =>
        INTSubscriptionInvoked |= Helper.BoardIsReady && message.Arg0 < _movesBeforeListening;

    private void End()
    {
        Release();
        _screenLocker.SetActive(false);
        _currentSubStep = null;
        OnSubstepChangedEvent?.Invoke();
        SceneObject.SetActive(false);
    }
}
