/*
 * Shows one team in a leaderboard list. Build creates the row's widgets once, and InitAsync fills
 * them from a Score, possibly many times as the row passes from one team to another. All but the
 * flag is set synchronously; the flag comes from an awaited loader, so the row remembers whose
 * score it last took and drops an answer that arrives too late.
 */
using Tilewind.Content.Resources;
using Tilewind.Meta.Social.Logos;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Lists;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Leaderboards.Views;

/// <summary>A team's row of a leaderboard.</summary>
public sealed class TeamLeaderboardItem : LoopScrollListItem
{
    [Authored]
    private UiText _teamNameText = null!;

    [Authored]
    private TeamLogoView _teamLogoView = null!;

    [Authored]
    private SceneObject _localBGHolder = null!;

    [Authored]
    private UiText _scoreText = null!;

    [Authored]
    private RankBadgePosition _badgePosition = null!;

    [Authored]
    private UiImage _flagImage = null!;

    /// <summary>
    /// Uid of the score last given to InitAsync. It is set before the await, so a call still
    /// waiting there can tell that a later one has taken the row.
    /// </summary>
    private string? _currentUid;

    /// <summary>Fills the row at once, and completes when the flag has come.</summary>
    public async Task InitAsync(Score score, FlagsLoader flagsLoader)
    {
        _currentUid = score.Uid;
        _teamNameText.Text = score.Name ?? "";
        _teamLogoView.Setup(score.Avatar);
        _scoreText.Text = $"{score.Trophies}";
        _badgePosition.SetPosition(score.Position, score.Position >= RankUiItem.PositionLimit, RankUiItem.PositionLimit);
        _localBGHolder.SetActive(score.IsOwnPlayer);
        // Hidden first, so that the flag of the row's former team does not stay up during the
        // load, or for good when the score has no country.
        _flagImage.Enabled = false;
        if (string.IsNullOrEmpty(score.Country))
            return;

        Sprite? flag = await flagsLoader.GetSmallFlagByCountryCodeAsync(score.Country);
        // During the await the row may have been destroyed or given to another team. If it was
        // filled for A and then for B, A's flag arrives to find B's uid and is ignored. A null
        // flag leaves the image off.
        if (this.IsAlive() && _currentUid == score.Uid)
            (_flagImage.Sprite, _flagImage.Enabled) = (flag, flag is not null);
    }

    internal void Build(UiBuilder ui, SceneObject card)
    {
        _localBGHolder = ui.OwnRowCover(card);
        _badgePosition = RankBadgePosition.Build(ui, card, RankRowLook.PlaceAt);
        _teamLogoView = TeamLogoView.Build(ui, card, RankRowLook.PictureSize, RankRowLook.PictureAt);
        _teamNameText = ui.PlayerText(card, "Name", TextStyle.Heading with { Size = 36 }, 350, new(-22, 4));
        _flagImage = ui.Flag(card, "Flag", 52, new(192, 4));
        _scoreText = ui.RowScore(card, "trophy").Value;
    }
}
