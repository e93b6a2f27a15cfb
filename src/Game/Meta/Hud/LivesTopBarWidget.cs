/*
 * Shows the number of lives in one of three states: unlimited with a countdown to its end, lives
 * missing with a countdown to the next one, or full with a fixed text. The context hooks subscribe
 * Refresh to the events of the lives manager, and Refresh recomputes the whole display from that
 * manager. The timer's expiry matters only for leaving the unlimited state. OfferLives opens the
 * dialog for a player who has run short.
 */
using System.Globalization;
using Tilewind.App.Contexts;
using Tilewind.Core.Time;
using Tilewind.Levels.Starting;
using Tilewind.Meta.Lives;
using Tilewind.Ui;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Hud;

/// <summary>The player's lives, and how long the next one takes.</summary>
public sealed class LivesTopBarWidget : ContextedUiBehaviour
{
    [Authored]
    internal UiText _livesNumber = null!;

    [Authored]
    internal UITimerComponent _timerComponent = null!;

    /// <summary>Stands in place of the time when no life is missing.</summary>
    [Authored]
    internal SceneObject _fullLivesTextHolder = null!;

    /// <summary>The lives above the maximum.</summary>
    [Authored]
    internal UiText _additionalLivesText = null!;

    [Authored]
    internal SceneObject _additionalLivesNotifier = null!;

    [Authored]
    internal UiButton _button = null!;

    /// <summary>
    /// Null until the context arrives, and afterwards too in a scene without a player; Refresh then
    /// does nothing.
    /// </summary>
    private ILivesManager? _livesManager;
    private IModalsBuilder _modalsBuilder = null!;
    private TimeManager _timeManager = null!;
    /// <summary>
    /// What the last Refresh put on screen, which may lag behind the manager once the unlimited
    /// time ends.
    /// </summary>
    private bool _showsInfinite;

    /// <summary>
    /// Needs a context that has a lives manager, because the modals builder is resolved only then.
    /// </summary>
    public void OfferLives()
    {
        NoMoreLivesController offer = _modalsBuilder.CreateModalView<NoMoreLivesController>(ModalsType.MapNoMoreLives)!;
        offer.Setup("", levelState: null, onSuccess: null, onHide: null);
        offer.ShowModal(ShowMode.Delayed);
    }

    protected override void InitWithContextInternal(IContext context)
    {
        // A scene without a player has no lives to show.
        _livesManager = context.Resolve<ILivesManager?>(allowNull: true);
        if (_livesManager is null)
            return;

        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _timeManager = context.Resolve<TimeManager>();
        _livesManager.LifeCountChangeEvent += Refresh;
        _livesManager.LifeRefillScheduledEvent += Refresh;
        _livesManager.LivesFullyRefilledEvent += Refresh;
        _timerComponent.TimerExpired += EndInfiniteLives;
    }

    protected override void UnInitWithContextInternal(IContext? context)
    {
        base.UnInitWithContextInternal(context);
        // Nothing was subscribed if no lives manager was found.
        if (_livesManager is null)
            return;

        _livesManager.LifeCountChangeEvent -= Refresh;
        _livesManager.LifeRefillScheduledEvent -= Refresh;
        _livesManager.LivesFullyRefilledEvent -= Refresh;
        _timerComponent.TimerExpired -= EndInfiniteLives;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Refresh();
    }

    /// <summary>A life that is due comes with an event of its own.</summary>
    private void EndInfiniteLives()
    {
        // The same timer also counts down to the next life. In that case the flag is false and the
        // expiry is ignored here.
        if (_showsInfinite && !_livesManager!.IsInfiniteLivesActive)
            Refresh();
    }

    private void Refresh(bool isImmediate) => Refresh();

    private void Refresh()
    {
        if (_livesManager is not { } lives)
            return;

        bool isInfinite = _showsInfinite = lives.IsInfiniteLivesActive;
        bool isMissing = !lives.HasMaxLives;
        // The number is capped and the surplus shown apart: 7 lives with a maximum of 5 give "5"
        // and "+2". With 3 of 5 the surplus is -2, so the notifier stays off.
        int shown = Math.Min(lives.NumberOfLives, lives.MaxLives);
        _livesNumber.Text = isInfinite ? "" : shown.ToString(CultureInfo.InvariantCulture);
        int extra = lives.NumberOfLives - lives.MaxLives;
        _additionalLivesNotifier.SetActive(extra > 0);
        _additionalLivesText.Text = $"+{extra}";

        // Tapping is possible only when a life is missing and lives are not unlimited.
        _button.Interactable = isMissing && !isInfinite;
        _fullLivesTextHolder.SetActive(!isMissing && !isInfinite);
        // The exact opposite of the condition for the full text, so one of the two is active at a
        // time.
        _timerComponent.SceneObject.SetActive(isMissing || isInfinite);
        // Unlimited time wins when lives are missing as well, so the countdown runs to its end and
        // not to the next refill.
        if (isMissing || isInfinite)
            _timerComponent.SetupTime(_timeManager, isInfinite ? lives.TimeTillInfiniteLivesEnd : lives.TimeTillLifeRefill);
    }
}
