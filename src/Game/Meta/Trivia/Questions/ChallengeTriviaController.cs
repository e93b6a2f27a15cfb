/*
 * Passes one round's question to the view and the player's answer back to the caller. Setup stores
 * the data and callbacks and has to run before the modal shows, since OnShow hands them to the
 * view. The view raises Answered, and AnsweredHandler reports the index and then has the view
 * reveal the result. Hiding ends the subscription and tells the caller through onHide.
 */
using Tilewind.App.Contexts;
using Tilewind.Backend.Records.Trivia;
using Tilewind.Core.Connectivity;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Trivia.Lists;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Trivia.Questions;

/// <summary>The modal with the question of one round of a challenge. It takes one answer each time it shows.</summary>
public sealed class ChallengeTriviaController : BaseModalsController<IChallengeTriviaViewPresenter>
{
    private GenericModalFactory _genericModalFactory = null!;
    private TriviaData _triviaData;
    private ActiveChallengeData _activeChallengeData = null!;
    private PBChallengeTriviaCache _triviaCache = null!;
    private Action<int>? _answeredCallback;
    private Action? _hideCallback;

    public override bool ShouldHideHud => true;

    public void Setup(
        TriviaData trivia, ActiveChallengeData challenge, PBChallengeTriviaCache cache, Action<int> onAnswered, Action? onHide)
    {
        (_triviaData, _activeChallengeData, _triviaCache) = (trivia, challenge, cache);
        (_answeredCallback, _hideCallback) = (onAnswered, onHide);
    }

    public override void DisposeContext()
    {
        base.DisposeContext();
        (_answeredCallback, _hideCallback) = (null, null);
        View?.Answered -= AnsweredHandler;
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _genericModalFactory = context.Resolve<GenericModalFactory>();
    }

    protected override void OnShow()
    {
        base.OnShow();
        // Removing the handler first leaves a single subscription even if the modal shows twice
        // without hiding.
        View!.Answered -= AnsweredHandler;
        View.Answered += AnsweredHandler;
        View.Setup(_triviaData, _activeChallengeData, _triviaCache);
        View.ShowLoadingScreen(false);
    }

    protected override void OnHide()
    {
        base.OnHide();
        View?.Answered -= AnsweredHandler;
        // The callback is copied and the fields cleared before the call, so it may call Setup
        // again for another round without losing the new callbacks.
        Action? onHide = _hideCallback;
        (_answeredCallback, _hideCallback) = (null, null);
        onHide?.Invoke();
    }

    private void AnsweredHandler(int answerIndex)
    {
        if (_answeredCallback is not { } onAnswered)
            return;

        // A second tap while the question fades would answer the opponent's round.
        _answeredCallback = null;
        // Without a connection the answer is neither reported nor revealed. The callback is
        // already used up, so the modal can take no other answer and hides once the dialog is
        // done.
        if (!ConnectivityStatusManager.ConnectivityReachable)
        {
            _genericModalFactory.ShowNoConnectionModal(_ => HideModal());
            return;
        }

        onAnswered(answerIndex);
        View!.ShowAnswerScreen();
    }
}
