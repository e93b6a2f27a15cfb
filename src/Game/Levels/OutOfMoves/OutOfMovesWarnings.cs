/*
 * Shows the stakes that giving up would cost and describes the same stakes for analytics. Show
 * keeps the list that ConvertToAnalyticsString reads later, so the string follows the latest Show
 * and is "[]" before the first one. WarningTextId picks the sentence, and its result also decides
 * where the row sits.
 */
using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Levels.Stakes;
using Tilewind.Ui.Localization;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>The page that says what giving up costs.</summary>
public sealed class OutOfMovesWarnings : QzvComponent
{
    private const float LossRowHeightOverMessage = 52;

    [Authored]
    internal LocalizedTextPro _lossMessageText = null!;

    /// <summary>Shows what is lost, over the message if there is one.</summary>
    [Authored]
    internal StakeRow _lossRow = null!;

    private IReadOnlyList<LevelStake> _stakes = [];

    public void Init(IContext context) => _lossRow.Init(context);

    public void Show(IReadOnlyList<LevelStake> stakes)
    {
        _stakes = stakes;
        _lossRow.Show(stakes);
        SceneObject.SetActive(true);
        // Super disco balls and repeated kinds are ignored here. Two remaining kinds form an id in
        // list order: RoyaleEvent then CollectionEvent gives
        // PNP_OOM_ROYALEEVENT_COLLECTIONEVENT_MERGED_TEXT, so the order of the stakes matters. No
        // kinds, three or more, or DeduriPerks beside another give "", which puts the row at 0
        // instead of 52 and clears the text.
        string textId = WarningTextId();
        ((UiRect)_lossRow.Transform).AnchoredPosition = new Vector2(0, textId.Length > 0 ? LossRowHeightOverMessage : 0);
        if (textId.Length > 0)
            _lossMessageText.SetTextId(textId);
        else
            _lossMessageText.ClearText();
    }

    /// <summary>Describes the page's warnings for analytics.</summary>
    public string ConvertToAnalyticsString()
    {
        // A collection or competition event goes by its uid if it has one, other stakes by their
        // kind: "[SuperDiscoBall,abc]".
        IEnumerable<string> items = _stakes.Select(static stake =>
            stake is { Kind: LevelStakeKind.CollectionEvent or LevelStakeKind.CompetitionEvent, EventUid: { } eventUid }
                ? eventUid
                : stake.Kind.ToString());
        return $"[{string.Join(',', items)}]";
    }

    /// <summary>Returns the sentence for one or two kinds of losses. Without one, the pictures speak for themselves.</summary>
    private string WarningTextId() => _stakes
        .Select(static stake => stake.Kind)
        .Where(static kind => kind != LevelStakeKind.SuperDiscoBall)
        .Distinct()
        .ToList() switch
        {
            [LevelStakeKind.DeduriPerks] => "DEDURIS_PERKS_OOM_WARNING_TEXT",
            [LevelStakeKind.RoyaleEvent] => "PNP_OOM_BALLOON_ROYALE_WARNING_TEXT",
            [LevelStakeKind.CollectionEvent] => "OOM_LOSE_ALL_EVENT_REWARDS",
            [LevelStakeKind.CompetitionEvent] => "PNP_COMPETITION_EVENT_OOM_WARNING_TEXT",
            [LevelStakeKind.SweepstakesEvent] => "SWEEPSTAKES_OOM_WARNING_TEXT",
            [not LevelStakeKind.DeduriPerks and var first, not LevelStakeKind.DeduriPerks and var second] =>
                $"PNP_OOM_{first}_{second}_MERGED_TEXT".ToUpperInvariant(),
            _ => "",
        };
}
