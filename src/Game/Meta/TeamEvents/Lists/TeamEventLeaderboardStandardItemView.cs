using System.Numerics;
using Tilewind.App.Logging;
using Tilewind.Meta.Collection;
using Tilewind.Meta.GameEvents.CompetitionScreens.Standings;
using Tilewind.Meta.Leaderboards.Views;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Look;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.TeamEvents.Lists;

/// <summary>The base of the rows of members and teams: a place, a name, a prize and a score.</summary>
public abstract class TeamEventLeaderboardStandardItemView : ClimbingRowView
{
    /// <summary>The place of the prize on the card.</summary>
    protected static readonly Vector2 PrizePlace = new(166, 4);

    [Authored]
    private SceneObject _ownBackground = null!;

    [Authored]
    private RankBadgePosition _place = null!;

    [Authored]
    private UiText _nameText = null!;

    [Authored]
    private UiImage _eventImage = null!;

    [Authored]
    private UiText _scoreText = null!;

    [Authored]
    private UiButton _showRewardButton = null!;

    [Authored]
    private UIRewardComponent _rewardInfo = null!;

    public override int Score
    {
        get;
        set => _scoreText.Text = $"{field = value}";
    }

    public override int Rank
    {
        get => _place.CurrentPosition;
        set => _place.SetPosition(value, capPosition: false, limit: 0);
    }

    /// <summary>Adds the parts to the card of a row template.</summary>
    internal virtual void Build(UiBuilder ui, SceneObject card)
    {
        _ownBackground = ui.OwnRowCover(card);
        _place = RankBadgePosition.Build(ui, card, RankRowLook.PlaceAt);
        _nameText = ui.PlayerText(card, "Name", TextStyle.Heading with { Size = 36 }, 310, new(-48, 4));
        _rewardInfo = ui.Rewards(card, "Reward", new(96), PrizePlace + new Vector2(0, 2), iconSize: 68);
        _showRewardButton = ui.Object(card, "ShowReward", new(96), PrizePlace).Tappable();
        (_eventImage, _scoreText) = ui.RowScore(card, "");
        _eventImage.Enabled = false;
        _rankProgressFx = ui.Burst(card, "Progress", speed: 800);
    }

    protected void InternalSetup(TeamCoopEventLeaderboardCommonViewData common, int rank, string? name, int score, bool isOwn)
    {
        if (rank < 1)
            QzvDebug.LogError(LogCat.General, $"{GetType().Name}: Rank index is negative");

        _ownBackground.SetActive(isOwn);
        _nameText.Text = name ?? "";
        (Rank, Score) = (Math.Max(1, rank), score);
        if (!_eventImage.Enabled)
            common.ShowEventSprite(_eventImage);
    }

    /// <summary>Shows the single item of a prize, and lets a tap on the prize toggle a bubble.</summary>
    /// <param name="common">What the rows share.</param>
    /// <param name="item">Null shows no item.</param>
    /// <param name="bubble">Null takes no taps.</param>
    protected void SetupPrizes(
        TeamCoopEventLeaderboardCommonViewData common, Dictionary<string, int>? item, OverlayDialogConfig? bubble)
    {
        _rewardInfo.SetupReward(item);
        _showRewardButton.SceneObject.SetActive(bubble is not null);
        if (bubble is null)
            return;

        (bubble.DisplayType, bubble.TargetTransform) = (DisplayType.RewardSpeechBubble, _showRewardButton.Transform);
        _showRewardButton.ReplaceOnClick(() => common.Dialogs.ToggleOverlayDialog(bubble));
    }
}
