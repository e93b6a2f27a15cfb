/*
 * Draws the counts of one notifier on a badge and switches the parts of the badge on and off.
 * After Init, the notifier's event and OnEnabled lead to UpdateStatus, which reads the counts and
 * passes them to SetState. SetState redraws the count at each call but toggles the other parts
 * just when the visibility differs from _enabled. Events are missed while the object is inactive,
 * which is why OnEnabled has to read the counts again.
 */
using System.Globalization;
using Engine.Clips;
using Tilewind.Core.Components;

namespace Tilewind.Services.Notifiers;

/// <summary>A badge that shows one notifier as a number or a dot. <see cref="NotifierLook.Notifier"/> builds it.</summary>
/// <remarks>It follows the notifier while its object is active, and catches up when the object is activated.</remarks>
public class NotifierWidget : QzvComponent
{
    /// <summary>
    /// The first count that is shortened: 9 shows as "9", 10 as "9+".
    /// </summary>
    public const int MaxNotifierCount = 10;
    public const string MaxNotifierCountToDisplay = "9+";
    public const string DefaultNumericNotifierText = "1";

    private const string HighlightedSwitch = "Highlighted";

    [Authored]
    internal Animator? _highlightAnimator;

    [Authored]
    internal SceneObject? _visualRoot;

    [Authored]
    internal UiText? _notificationText;

    /// <summary>Shows a dot instead of a number.</summary>
    [Authored]
    internal bool _boolNotifier;

    /// <summary>Copied under <see cref="_highlightRoot"/> when the badge first shows.</summary>
    [Authored]
    internal SceneObject? _highlightTemplate;

    [Authored]
    internal Transform? _highlightRoot;

    /// <summary>Active while the badge shows.</summary>
    [Authored]
    internal List<SceneObject> _objectsToActivate = [];

    /// <summary>Active while the badge is hidden.</summary>
    [Authored]
    internal List<SceneObject> _objectsToDeactivate = [];

    [Authored]
    internal UiImage? _image;

    [Authored]
    internal Sprite? _normalSprite;

    [Authored]
    internal Sprite? _rewardSprite;

    [Authored]
    internal TextInk? _normalMaterial;

    [Authored]
    internal TextInk? _rewardMaterial;

    [Authored]
    internal UiImage? _normalBoolNotifierImage;

    [Authored]
    internal UiImage? _rewardBoolNotifierImage;

    private SceneObject? _highlightObjectToActive;
    private INotifierStatus? _notifier;
    private bool _isAllowedEnabling = true;
    /// <summary>
    /// The visibility that SetState applied last. Init sets it by hand to force a switch.
    /// </summary>
    private bool _enabled;

    public void Init(INotifierStatus notifier)
    {
        // Keeps the badge from being switched off and on again when the same notifier is passed
        // twice.
        if (ReferenceEquals(notifier, _notifier))
            return;

        // Whatever the template shows is switched off first.
        _enabled = true;
        // Gets past the early return in SetState because _enabled was just set to true; otherwise
        // parts that the template shows would stay visible.
        SetState(enable: false, 0, 0);
        // Has to come before the assignment: Unsubscribe works on the field, and the old notifier
        // would otherwise go on calling this widget.
        Unsubscribe();
        _notifier = notifier;
        // An inactive widget is left unsubscribed here; OnEnabled subscribes it later.
        if (SceneObject.ActiveInHierarchy)
            Subscribe();

        UpdateStatus();
    }

    public virtual void UpdateStatus()
    {
        if (_notifier is { } notifier)
            SetState(notifier.GetStatus() > 0 && _isAllowedEnabling, notifier.GetStatus(), notifier.GetRewardStatus());
    }

    /// <summary>Allows or forbids the badge to show, from the next <see cref="UpdateStatus"/> on.</summary>
    public void SetEnabledChangeToActiveStatus(bool isAllowed) => _isAllowedEnabling = isAllowed;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Subscribe();
        UpdateStatus();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Unsubscribe();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Unsubscribe();
    }

    private void Subscribe()
    {
        // Both Init and OnEnabled lead here, and a handler added twice would run twice for one
        // change. Removing a handler that is not there does nothing.
        Unsubscribe();
        if (_notifier is not null)
            _notifier.StatusUpdated += UpdateStatus;
    }

    private void Unsubscribe()
    {
        if (_notifier is not null)
            _notifier.StatusUpdated -= UpdateStatus;
    }

    private void SetState(bool enable, int status, int rewardStatus)
    {
        // Comes before the early return, because the number can change while the badge stays
        // visible, as from 2 to 3.
        ShowCount(enable, status, rewardStatus);
        if (enable == _enabled)
            return;

        _enabled = enable;
        _visualRoot.OrNull()?.SetActive(enable);
        _highlightAnimator.OrNull()?.SetSwitch(HighlightedSwitch, enable);
        _objectsToActivate.ForEach(part => part.OrNull()?.SetActive(enable));
        _objectsToDeactivate.ForEach(part => part.OrNull()?.SetActive(!enable));
        // The liveness check makes the copy once and reuses it, and makes a new one if the old
        // copy has been destroyed.
        if (enable && !_highlightObjectToActive.IsAlive() && _highlightTemplate.OrNull() is { } template)
            _highlightObjectToActive = Templates.Copy(template, _highlightRoot);

        _highlightObjectToActive.OrNull()?.SetActive(enable);
    }

    private void ShowCount(bool enable, int status, int rewardStatus)
    {
        // Needs the text and both dots, whichever of them the badge uses. If one is missing, no
        // count or dot shows, while SetState still switches the other parts.
        bool isShown = enable
            && _notificationText.IsAlive() && _normalBoolNotifierImage.IsAlive() && _rewardBoolNotifierImage.IsAlive();
        // Both 0 and NoReward, which is -1, give the normal look.
        bool isReward = rewardStatus > 0;
        _notificationText.OrNull()?.SceneObject.SetActive(isShown && !_boolNotifier);
        _normalBoolNotifierImage.OrNull()?.SceneObject.SetActive(isShown && _boolNotifier && !isReward);
        _rewardBoolNotifierImage.OrNull()?.SceneObject.SetActive(isShown && _boolNotifier && isReward);
        if (!isShown)
            return;

        if (_image.OrNull() is { } image)
            image.Sprite = isReward ? _rewardSprite : _normalSprite;

        if (_boolNotifier)
            return;

        // The text is known to be alive here, since isShown includes that check. A missing ink
        // falls back to the plain one.
        _notificationText!.Ink = (isReward ? _rewardMaterial : _normalMaterial) ?? TextInk.Plain;
        // A reward count takes the place of the status and is not shortened: status 3 with 12
        // rewards shows "12", while status 12 without rewards shows "9+".
        _notificationText.Text = isReward || status < MaxNotifierCount
            ? (isReward ? rewardStatus : status).ToString(CultureInfo.InvariantCulture)
            : MaxNotifierCountToDisplay;
    }
}
