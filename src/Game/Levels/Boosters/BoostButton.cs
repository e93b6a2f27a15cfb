/*
 * Runs one booster's button during a level. Init supplies the services, the handler and the level,
 * and has to come before clicks and refreshes. A click reaches Use, which flips Pressed; its
 * setter tints and refreshes the button and then calls Press or Release, which tell listeners and
 * switch the pulse, description and highlights. Refresh_Internal works out the visible state from
 * the lock, the handler's count and the tutorial flag. Purchases, inventory changes and cancelled
 * input come in as messages and end in that setter or that refresh. RefreshOnReopen readies the
 * same button for another level.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Levels.Help;
using Tilewind.Levels.OutOfMoves;
using Tilewind.Levels.Play;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Render.Board;
using Tilewind.Match3.Simulation;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Tutorials;
using Tilewind.Meta.Tutorials.Highlighting;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.Boosters;

/// <summary>Selects one booster, shows how many the player owns, and offers more for sale.</summary>
public sealed class BoostButton : QzvComponent, IBoostHolder
{
    private const float BoostButtonScaleMult = 1.1f;
    private const OrderLayer OverrideSortingLayer = OrderLayer.Overlay;
    private const int OverrideSortingOrder = 200;
    private const string ShowSwitch = "Show";

    /// <summary>
    /// The length of one half of the pulse: 0.5 seconds to grow and 0.5 to shrink, so 1 second in
    /// full.
    /// </summary>
    private const double PulseSeconds = 0.5;

    private static readonly Tint s_pressedTint = Tint.Parse("E8E8E8");

    [Authored]
    internal UiButton _useButton = null!;

    /// <summary>An invisible button that only the back key presses.</summary>
    [Authored]
    internal UiButton _putAwayButton = null!;

    [Authored]
    internal Animator? _hintAnimator;

    [Authored]
    internal UiImage _iconImage = null!;

    [Authored]
    internal SceneObject _lockImageGo = null!;

    [Authored]
    internal Transform _counterTextTransform = null!;

    [Authored]
    internal UiText[] _counterText = [];

    /// <summary>The label that marks the booster as free while it is being introduced.</summary>
    [Authored]
    internal Transform _freeTextTransform = null!;

    [Authored]
    internal List<UiButton> _addButtons = [];

    [Authored]
    internal UiImage? _boostBg;

    [Authored]
    internal UiImage? _boostBgHighlight;

    [Authored]
    internal TutorialMatch3ElementsHighlighter? _tutorialMatch3ElementsHighlighter;

    [Authored]
    internal SceneObject[] _hideWithHint = [];

    [Authored]
    internal SceneObject[] _showWithHint = [];

    /// <summary>Covers a locked booster.</summary>
    [Authored]
    internal UiButton _lockedBoostButton = null!;

    [Authored]
    internal Transform _lockTextSpeechBubbleAnchor = null!;

    private ILockManager _lockManager = null!;
    private IVibrationsWrapper _vibrations = null!;
    private IBoostDescriptionPanel? _descriptionPanel;
    private HighlightSystem? _highlightSystem;
    private IModalsBuilder _modalsBuilder = null!;
    private IEventDispatcher? _eventDispatcher;
    private ILevelAnalyticsReporter _analyticsReporter = null!;
    private BoostHandlerBase? _handler;
    private ILevel _level = null!;
    private UiCanvas? _canvas;
    /// <summary>
    /// These three hold the canvas's own order settings, saved in OnCreated, for ToggleHighlight to
    /// put back.
    /// </summary>
    private bool _isOverriddenByDefault;
    private OrderLayer _defaultSortingLayer;
    private int _defaultSortingOrder;
    /// <summary>
    /// Makes Use and Buy ignore clicks without changing the button's look. It is separate from
    /// IsBoosterLocked, which asks the lock manager and does change the look.
    /// </summary>
    private bool _locked;
    private bool _isTutorialLevel;
    /// <summary>
    /// Passed on with OnSpeechBubbleShown when a locked booster is tapped.
    /// </summary>
    private string _nextLevelUid = "";

    private Vector3? _defaultScale;
    /// <summary>
    /// Shared by the hint and the pressed pulse, so that two tweens don't work on the scale at
    /// once.
    /// </summary>
    private Tween? _tween;
    private bool _pressed;

    /// <summary>
    /// The events start with an empty handler, so they can be raised without a null check.
    /// </summary>
    public event Action<IBoostHolder> OnPressed = static _ => { };

    public event Action<IBoostHolder> OnReleased = static _ => { };

    public event Action<Transform, string> OnSpeechBubbleShown = static (_, _) => { };

    /// <summary>
    /// None until Init has set a handler; Id is empty for the same reason.
    /// </summary>
    public BoosterItem BoosterItem => _handler?.Type ?? BoosterItem.None;

    public string Id => _handler?.Id ?? "";

    public UiImage? BoostBgImage => _boostBg;

    public UiImage? BoostBgHighlightImage => _boostBgHighlight;

    private bool IsBoosterLocked => _lockManager.IsLocked(Id, LockItemType.Booster);

    /// <summary>Whether the booster is selected and waiting for a target cell.</summary>
    public bool Pressed
    {
        get => _pressed;
        // Assigning the same value again isn't filtered out: setting false on a released button
        // still raises OnReleased and resets the highlights.
        set
        {
            _pressed = value;
            if (_useButton.Face is { } face)
                face.Color = value ? s_pressedTint : Tint.White;

            Refresh_Internal(enableButton: false);
            if (value)
                Press();
            else
                Release();
        }
    }

    /// <summary>
    /// Captured at first use, which Pulse makes happen before it scales anything. A resting scale
    /// of 1 gives a pressed scale of 1.1.
    /// </summary>
    private Vector3 DefaultScale => _defaultScale ??= Transform.LocalScale;

    private Vector3 PressedScale => DefaultScale * BoostButtonScaleMult;

    public void Init(
        IContext context,
        BoostHandlerBase handler,
        BoostResources boostResources,
        ILevel level,
        bool isTutorialLevel,
        bool isTutorialPassed,
        string levelName)
    {
        _lockManager = context.Resolve<ILockManager>();
        _vibrations = context.Resolve<IVibrationsWrapper>();
        _descriptionPanel = context.Resolve<IBoostDescriptionPanel>();
        _highlightSystem = context.Resolve<HighlightSystem>();
        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _analyticsReporter = context.Resolve<ILevelAnalyticsReporter>();
        _level = level;
        _isTutorialLevel = isTutorialLevel;
        _nextLevelUid = levelName;
        ListenTo(context.Resolve<IEventDispatcher>());
        // Init can run again with another handler; without this step the former one would go on
        // refreshing the button.
        if (_handler is not null)
            _handler.OnRefreshEvent -= Refresh_Internal;

        _handler = handler;
        _handler.OnRefreshEvent += Refresh_Internal;
        // Without a sprite for this type the icon stays as it is.
        if (boostResources.BoosterItems.TryGetValue(handler.Type, out Sprite? icon))
            _iconImage.Sprite = icon;

        NameForLessons(handler.Id);
        // Sets the field and not the property, so that no OnReleased is raised and no panel is
        // hidden during set-up.
        _pressed = false;
        ShowLock();
        // This value lasts for an unlocked booster on a tutorial level, where the refresh below
        // leaves it alone: the button works once the tutorial is passed. In other cases the
        // refresh replaces it by a check of the count.
        _useButton.Interactable = !IsBoosterLocked && (!isTutorialLevel || isTutorialPassed);
        Refresh_Internal(enableButton: false);
    }

    public void RefreshOnReopen(ILevel level, bool isTutorialLevel, string levelName)
    {
        // Uses the property, unlike Init, so that a selection left from before is fully undone and
        // listeners hear of it.
        Pressed = false;
        ShowLock();
        _useButton.Interactable = !IsBoosterLocked;
        _level = level;
        _isTutorialLevel = isTutorialLevel;
        _nextLevelUid = levelName;
        // The setter above refreshed with the old tutorial flag, so a second refresh is needed now
        // that the new one is stored.
        Refresh_Internal(enableButton: false);
    }

    public void Show() => SceneObject.SetActive(true);

    public void Hide() => SceneObject.SetActive(false);

    public void Lock(bool isLocked) => _locked = isLocked;

    public void ToggleHighlight(bool isHighlighted)
    {
        // A button that is destroyed, inactive or without a canvas of its own is skipped.
        if (!this.IsAlive() || !SceneObject.ActiveInHierarchy || _canvas is not { } canvas)
            return;

        // Ending a highlight restores the saved settings, so a canvas that overrode its order from
        // the start keeps doing so.
        canvas.OverridesOrder = isHighlighted || _isOverriddenByDefault;
        canvas.Layer = isHighlighted ? OverrideSortingLayer : _defaultSortingLayer;
        canvas.Order = isHighlighted ? OverrideSortingOrder : _defaultSortingOrder;
    }

    protected override void OnCreated()
    {
        _useButton.Clicked.Add(Use);
        // The back key takes the same path as a tap, so it too flips the selection.
        _putAwayButton.Clicked.Add(Use);
        _lockedBoostButton.Clicked.Add(TellLock);
        foreach (UiButton button in _addButtons)
            button.Clicked.Add(Buy);

        _canvas = SceneObject.Get<UiCanvas>();
        if (_canvas is not { } canvas)
            return;

        _isOverriddenByDefault = canvas.OverridesOrder;
        _defaultSortingLayer = canvas.Layer;
        _defaultSortingOrder = canvas.Order;
    }

    protected override void OnDestroyed()
    {
        // The tween, the dispatcher and the handler would otherwise keep calling into a destroyed
        // button.
        _tween?.Stop();
        _eventDispatcher?.Unsubscribe(this);
        _useButton.Clicked.Clear();
        if (_handler is not null)
            _handler.OnRefreshEvent -= Refresh_Internal;
    }

    /// <summary>
    /// Other boosters have no element here, and for them the highlighter keeps the type it has.
    /// </summary>
    private void NameForLessons(string uid)
    {
        Match3Element? element = uid switch
        {
            InventoryBoosters.ShovelBooster => Match3Element.Hammer,
            InventoryBoosters.VerticalBooster => Match3Element.Vertical,
            InventoryBoosters.HorizontalBooster => Match3Element.Horizontal,
            _ => null,
        };
        if (element is { } known)
            _tutorialMatch3ElementsHighlighter?.SetMatch3ElementType(known);
    }

    private void ShowLock()
    {
        bool isLocked = IsBoosterLocked;
        _lockImageGo.SetActive(isLocked);
        _iconImage.SceneObject.SetActive(!isLocked);
    }

    /// <summary>Updates the button to the booster's current state.</summary>
    private void Refresh_Internal(bool enableButton)
    {
        bool isLocked = IsBoosterLocked;
        int count = _handler?.Count ?? 0;
        // On an ordinary level an unlocked booster shows its counter at 3 and its add buttons at
        // 0. On a tutorial level it shows the free label and neither of those.
        bool isCounted = !isLocked && !_isTutorialLevel;
        _counterTextTransform.SceneObject.SetActive(isCounted && count > 0);
        _freeTextTransform.SceneObject.SetActive(!isLocked && _isTutorialLevel);
        _lockedBoostButton.SceneObject.SetActive(isLocked);
        foreach (UiButton button in _addButtons)
        {
            // Undoes what OnLevelFinished switched off.
            button.Interactable = true;
            button.SceneObject.SetActive(isCounted && count == 0);
        }

        foreach (UiText label in _counterText)
            label.Text = $"{count}";

        // Locked or counted boosters follow the count: 0 disables, 1 or more enables. On a
        // tutorial level an unlocked booster ignores the count, and its state changes just when
        // the caller passes true, as the handler's OnRefreshEvent may.
        if (isLocked || isCounted)
            _useButton.Interactable = !isLocked && count > 0;
        else if (enableButton)
            _useButton.Interactable = true;
    }

    private void Buy()
    {
        if (_locked)
            return;

        // Without a modal there is nothing to set up, and the click has no effect.
        var offer = _modalsBuilder.CreateModalView<IOutOfMovesBoosterOfferController>(ModalsType.OutOfMovesBoosterOfferModal);
        if (offer is null)
            return;

        offer.SetupBooster(Id, OnBought, onCancel: null, _level.GetPaletteStage(), extraMoves: 0, "level_hud");
        offer.ShowModal();
        AudioProxy.PlaySound("EnablingPowerup");
    }

    private void OnBought()
    {
        Refresh_Internal(enableButton: false);
        // A bought booster is selected at once, with no further tap.
        Pressed = true;
    }

    private void TellLock() => OnSpeechBubbleShown(_lockTextSpeechBubbleAnchor, _nextLevelUid);

    public void Finish()
    {
        // Release runs first, so listeners know that the selection is over before the use is
        // reported.
        Pressed = false;
        _analyticsReporter.BoostUsed(Id);
    }

    public void Hint(float cycleTime, int cycles)
    {
        // Has to come before the switch goes on: the old tween's WhenStopped callback turns it off
        // and would otherwise end the new hint's animation.
        StopHint();
        _hintAnimator?.SetSwitch(ShowSwitch, true);
        // One pulse has two halves, so a cycle of 1 second passes 0.5 for each. The callback
        // checks the animator again because it may be gone by then.
        _tween = Pulse(cycleTime / 2, Ease.InOutQuad)
            .Repeat(cycles)
            .WhenStopped(() => _hintAnimator.OrNull()?.SetSwitch(ShowSwitch, false));
    }

    public void StopHint() => _tween?.Stop();

    private void Use()
    {
        if (_locked)
            return;

        AudioProxy.PlaySound("ShovelStart");
        _vibrations.PlayHaptic(ImpactPreset.LightImpact, allowMultiple: false);
        Pressed = !Pressed;
    }

    private void Press()
    {
        // Listeners are told while the pulse, description and highlights are still in their former
        // state.
        OnPressed(this);
        _tween?.Stop();
        // Replaces a hint that is still running; Release stops this pulse.
        _tween = Pulse(PulseSeconds, Ease.OutQuad).Repeat(-1);
        _descriptionPanel?.Show(Id);
        ShowHint(isShown: true);
        _highlightSystem?.LeaveOnlyAvailableTo(BoosterItem);
        _eventDispatcher?.TriggerEventNextFrame(_eventDispatcher.GetMessage<BoostButtonPressedEvent>());
    }

    private void Release()
    {
        OnReleased(this);
        _tween?.Stop();
        _tween = null;
        // Stopping a tween midway leaves the button partly enlarged, so the resting scale is set
        // outright.
        Transform.LocalScale = DefaultScale;
        _descriptionPanel?.Hide();
        ShowHint(isShown: false);
        _highlightSystem?.Reset();
    }

    private Tween Pulse(double halfSeconds, Ease ease)
    {
        // Read before the first step is built, so the way back ends at the resting scale and
        // repeats don't drift.
        Vector3 rest = DefaultScale;
        return Tweens.Chain(this)
            .Then(Transform.ScaleTo(PressedScale, halfSeconds).WithEase(ease))
            .Then(Transform.ScaleTo(rest, halfSeconds).WithEase(ease));
    }

    private void ShowHint(bool isShown)
    {
        foreach (SceneObject part in _hideWithHint)
            part.SetActive(!isShown);

        foreach (SceneObject part in _showWithHint)
            part.SetActive(isShown);
    }

    private void ListenTo(IEventDispatcher eventDispatcher)
    {
        // Drops this button's earlier subscriptions, so that a second Init doesn't make it handle
        // a message twice.
        _eventDispatcher?.Unsubscribe(this);
        _eventDispatcher = eventDispatcher;
        eventDispatcher.AddListener<BoosterBoughtEvent>(OnBoosterBought);
        eventDispatcher.AddListener<InventoryBoosterUpdatedEvent>(OnInventoryUpdated);
        eventDispatcher.AddListener<LevelFinishedEvent>(OnLevelFinished);
        eventDispatcher.AddListener<BoosterInputCancelled>(OnInputCancelled);
    }

    private void OnBoosterBought(BoosterBoughtEvent message)
    {
        // Messages about other boosters are ignored. For this one, the flag decides: true selects
        // it, false releases it.
        if (message.Arg0 == Id)
            Pressed = message.isEnalbedAutoActivateBoosterMode;
    }

    private void OnInventoryUpdated(InventoryBoosterUpdatedEvent message)
    {
        if (message.Arg0 == Id)
            Refresh_Internal(enableButton: false);
    }

    private void OnLevelFinished(LevelFinishedEvent message)
    {
        // Other outcomes leave the add buttons usable.
        if (message.outcome != LevelOutcome.Win)
            return;

        foreach (UiButton button in _addButtons)
            button.Interactable = false;
    }

    /// <summary>The touch that cancels may be on this button itself, in which case its click handler decides.</summary>
    private void OnInputCancelled(BoosterInputCancelled message)
    {
        // Acts on a message for this booster while it is selected, so a hint on an idle button
        // isn't stopped by Release. If the touch is on the button, Pressed stays true for Use to
        // flip to false; cleared here, the click would select the booster again.
        if (message.Arg0 == Id && Pressed && !_useButton.IsPressed)
            Pressed = false;
    }
}
