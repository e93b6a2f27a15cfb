/*
 * Fills one list row from a challenge: the opponent, the age, the progress, a status text and the
 * buttons that its state allows. Setup takes the look from LookOf and rebinds the buttons to the
 * challenge it was given, so the same row can be set up again for another one. A press first
 * updates the dots of the row and then goes to the callback that was passed to Setup. The button
 * array needs one entry for each ChallengeButton value, in the order of that enum.
 */
using System.Numerics;
using Tilewind.Meta.Trivia.Challenges;
using Tilewind.Player;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Trivia.Lists;

/// <summary>The row of one challenge, with its state, its progress and the buttons that act on it.</summary>
public sealed class ActiveChallengeItem : OpponentItem
{
    internal const float TimeBelowButtons = -56;

    [Authored]
    internal LocalizedTextPro _lastUpdatedText = null!;

    [Authored]
    internal LocalizedTextPro _statusText = null!;

    [Authored]
    internal LocalizedTextPro _progressText = null!;

    [Authored]
    internal SceneObject _buttonNotification = null!;

    [Authored]
    internal SceneObject _itemNotification = null!;

    /// <summary>Holds the time. It moves to the middle of a row without buttons.</summary>
    [Authored]
    internal UiRect _time = null!;

    [Authored]
    internal ProgressBar _progressBar = null!;

    /// <summary>The buttons, indexed by <see cref="ChallengeButton"/>.</summary>
    [Authored]
    internal UiButton[] _buttons = [];

    /// <param name="onButton">Also gets an anchor for a floating text.</param>
    public void Setup(
        ActiveChallengeData challenge, ChallengeRules rules, Action<ActiveChallengeData, ChallengeButton, Transform> onButton)
    {
        SetupOpponent(challenge.PlayerName, new AvatarInfo(challenge.AvatarUrl, challenge.CountryCode), challenge.Favorite);
        // A timestamp later than rules.Now counts as an age of zero.
        TimeSpan age = TimeSpan.FromSeconds(Math.Max(0, rules.Now - challenge.LastUpdatedTimestamp));
        _lastUpdatedText.SetRawText(age.ToLocalizedAge(LocalizationManager.Current!));

        // Both players answer once for each step that the text counts.
        int rounds = rules.ChallengeTriviaMaxProgress;
        // Math.Max avoids a division by zero if the rules give no maximum. With a maximum of 10,
        // RoundNumber 5 fills half of the bar, while the text shows 2 of 5, because its halves are
        // integer divisions.
        _progressBar.SetProgress((float)challenge.RoundNumber / Math.Max(rounds, 1));
        _progressText.FormatSetArgs(challenge.RoundNumber / 2, rounds / 2);

        (string statusId, bool hasBar, ChallengeButton[] shownButtons) = LookOf(challenge);
        _statusText.SetTextId(statusId);
        _progressBar.SceneObject.SetActive(hasBar);
        _time.AnchoredPosition = new Vector2(0, shownButtons.Length == 0 ? 0 : TimeBelowButtons);
        ShowNotification(challenge);
        // Goes through the whole enum and not just the shown buttons, so that one left visible by
        // an earlier setup is hidden.
        foreach (ChallengeButton kind in Enum.GetValues<ChallengeButton>())
        {
            _buttons[(int)kind].SceneObject.SetActive(shownButtons.Contains(kind));
            _buttons[(int)kind].ReplaceOnClick(() => Press(kind));
        }

        void Press(ChallengeButton kind)
        {
            // Nudge buttons appear only on the opponent's turn, when ShowNotification hides both
            // dots whatever the seen mark says, so they leave that mark alone.
            if (kind is not (ChallengeButton.Nudge or ChallengeButton.InactiveNudge))
                challenge.MarkSeen();

            // Comes before the callback, which may rebuild the list that holds this row.
            ShowNotification(challenge);
            onButton(challenge, kind, _floatingTextAnchor);
        }
    }

    /// <summary>
    /// A failed or expired challenge offers Claim only above round 0. DeclinedByThem has no arm of
    /// its own and falls to the last one.
    /// </summary>
    private static (string StatusId, bool HasBar, ChallengeButton[] Buttons) LookOf(ActiveChallengeData challenge)
    {
        bool hasReward = challenge.RoundNumber > 0;
        return challenge.State switch
        {
            ActiveChallengeState.NewChallenge => ("CHALLENGE_STATUS_NEW", false, [ChallengeButton.Play, ChallengeButton.Discard]),
            ActiveChallengeState.WaitingForYourTurn => ("CHALLENGE_STATUS_YOUR_TURN", true, [ChallengeButton.Play]),
            ActiveChallengeState.WaitingForTheirTurn => (
                "CHALLENGE_STATUS_THEIR_TURN",
                true,
                challenge.CanNudge ? [ChallengeButton.Nudge] : challenge.AlreadyNudged ? [ChallengeButton.InactiveNudge] : []),
            ActiveChallengeState.FailedByThem => ("CHALLENGE_STATUS_FAILED", true, hasReward ? [ChallengeButton.Claim] : []),
            ActiveChallengeState.ChallengeCompleted => ("CHALLENGE_STATUS_COMPLETED", true, [ChallengeButton.Claim]),
            ActiveChallengeState.Expired =>
                ("CHALLENGE_STATUS_EXPIRED", false, [hasReward ? ChallengeButton.Claim : ChallengeButton.Expire]),
            _ => ("CHALLENGE_STATUS_DECLINED", false, [ChallengeButton.Expire]),
        };
    }

    /// <summary>
    /// Turns on at most one dot. An unseen challenge that failed at round 0 has no button to carry
    /// a dot, so the row shows its own instead.
    /// </summary>
    private void ShowNotification(ActiveChallengeData challenge)
    {
        bool hasNoButton = challenge is { State: ActiveChallengeState.FailedByThem, RoundNumber: <= 0 };
        bool isQuiet = challenge is { Seen: true }
            or { State: ActiveChallengeState.WaitingForTheirTurn }
            or { State: ActiveChallengeState.Expired, RoundNumber: > 0 };
        _buttonNotification.SetActive(!isQuiet && !hasNoButton);
        _itemNotification.SetActive(!isQuiet && hasNoButton);
    }
}
