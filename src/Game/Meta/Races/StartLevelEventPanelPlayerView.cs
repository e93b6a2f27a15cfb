using System.Globalization;
using Tilewind.Core.Components;
using Tilewind.Meta.GameEvents;

namespace Tilewind.Meta.Races;

/// <summary>One of those who take part in an event.</summary>
public sealed class StartLevelEventPanelPlayerView : QzvComponent
{
    [Authored]
    internal UiText _scoreText = null!;

    [Authored]
    internal UiText _placeText = null!;

    [Authored]
    internal UiText _nameText = null!;

    [Authored]
    internal UiImage? _placeImage;

    /// <summary>The first belongs to the winner, the last one to all who come after it.</summary>
    [Authored]
    internal Sprite?[] _placeSprites = [];

    [Authored]
    internal SceneObject? _ownPlayerAvatarBg;

    public void Setup(LeaderboardItem leaderboardItem, bool isOwn)
    {
        _nameText.Text = leaderboardItem.Name;
        _scoreText.Text = leaderboardItem.Score.ToString(CultureInfo.InvariantCulture);
        _placeText.Text = leaderboardItem.Rank.ToString(CultureInfo.InvariantCulture);
        _ownPlayerAvatarBg.OrNull()?.SetActive(isOwn);
        if (_placeImage.OrNull() is { } place && _placeSprites.Length > 0)
            place.Sprite = _placeSprites[Math.Clamp(leaderboardItem.Rank - 1, 0, _placeSprites.Length - 1)];
    }
}
