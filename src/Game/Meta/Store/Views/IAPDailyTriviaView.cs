/*
 * Shows today's trivia state and the streak, and leads from the store to the question and back. Go
 * notes whether the question was open, closes the store and shows the trivia, which is asked to
 * bring the store back. When the entry is enabled again, Refresh compares that note with the
 * current state and plays the check mark if an answer was given meanwhile. The note is static, so
 * it outlasts the view that set it.
 */
using Engine.Clips;
using Tilewind.App.Contexts;
using Tilewind.Meta.Trivia;
using Tilewind.Services.Notifiers;
using Tilewind.Ui;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Store.Views;

/// <summary>The store's entry for the daily trivia: the streak, and a button or a check mark for today's question.</summary>
public sealed class IAPDailyTriviaView : ContextedUiBehaviour, IClosableStoreAction
{
    /// <summary>
    /// The name of the animator's trigger, which must match the one in its controller.
    /// </summary>
    public const string JustFilled = "JustFilled";

    /// <summary>The player left the store for an open question, so the next refresh celebrates an answer.</summary>
    private static readonly ProcessValue<bool> s_shouldCheckForAnsweredState = new(false);

    [Authored]
    internal LocalizedTextPro _streakDays = null!;

    [Authored]
    internal Animator _checkmarkAnimator = null!;

    [Authored]
    internal UiButton _goButton = null!;

    [Authored]
    internal SceneObject _answeredHolder = null!;

    [Authored]
    internal SceneObject _notAnsweredHolder = null!;

    [Authored]
    internal SceneObject[] _stars = [];

    [Authored]
    internal NotifierWidget _notifierWidget = null!;

    private DailyTriviaManager _dailyTriviaManager = null!;
    private Action? _closeStoreAction;

    public void SetupStoreCloseAction(Action closeStoreAction) => _closeStoreAction = closeStoreAction;

    public void Refresh()
    {
        bool isAnswered = _dailyTriviaManager.IsAnswered;
        _answeredHolder.SetActive(isAnswered);
        _notAnsweredHolder.SetActive(!isAnswered);
        if (s_shouldCheckForAnsweredState.Value && isAnswered)
            _checkmarkAnimator.SetTrigger(JustFilled);

        // Cleared even without an answer, so the celebration happens at most once for each visit.
        s_shouldCheckForAnsweredState.Value = false;
        foreach ((int index, SceneObject star) in _stars.Index())
            star.SetActive(index < _dailyTriviaManager.Streak);

        _streakDays.SetTextId("STORE_TRIVIA_STREAK", [_dailyTriviaManager.Streak, _dailyTriviaManager.MaxStreak]);
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _dailyTriviaManager = context.Resolve<DailyTriviaManager>();
        _goButton.ReplaceOnClick(Go);
        _notifierWidget.Init(context.Resolve<GameNotificationManager>().GetDailyTriviaNotifier());
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        LazyInit();
        // Without a completed initialization there is no trivia manager yet, and Refresh would
        // fail.
        if (Initialized)
            Refresh();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _closeStoreAction = null;
    }

    private void Go()
    {
        // Must be noted before the trivia opens, while the state is still the one from before the
        // answer. If today's question is already answered, coming back plays nothing.
        s_shouldCheckForAnsweredState.Value = !_dailyTriviaManager.IsAnswered;
        _closeStoreAction?.Invoke();
        _dailyTriviaManager.Show(showStoreOnHide: true, autoPopup: false);
    }
}
