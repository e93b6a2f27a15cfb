/*
 * Fills one participant's row with name, avatar, score, place and badge. The competition and race
 * overloads of Setup both go through the shared one first, which resets the texts, icon and
 * teammate marks, and then add what differs between them. That order matters, because the shared
 * step overwrites the score text and turns the event icon off.
 */
using System.Globalization;
using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.Races.Looks;
using Tilewind.Meta.Races.Standings;
using Tilewind.Meta.Social;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Ui;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.Races;

/// <summary>A participant's row in the event panel of the start-level modal, for a competition or a race.</summary>
public sealed class StartLevelEventPanelPlayerView : ContextedUiBehaviour
{
    [Authored]
    internal UiText _scoreText = null!;

    [Authored]
    internal UiText _placeText = null!;

    [Authored]
    internal UiText _nameText = null!;

    /// <summary>Shows what the event counts, once its sprite has loaded.</summary>
    [Authored]
    internal UiImage? _eventIcon;

    [Authored]
    internal UiImage? _placeImage;

    /// <summary>The badge of each place. The last sprite serves all further places and those without a prize.</summary>
    [Authored]
    internal Sprite?[] _placeSprites = [];

    [Authored]
    internal SceneObject? _ownPlayerAvatarBg;

    [Authored]
    internal AsyncAvatar _asyncAvatar = null!;

    /// <summary>The marks of a teammate's row.</summary>
    [Authored]
    internal SceneObject[] _friendHolders = [];

    [Authored]
    internal Tint _normalNicknameColor = Tint.White;

    [Authored]
    internal Tint _friendNickNameColor = Tint.White;

    private ISocialManager? _socialManager;
    private CurrencyIconsLoader? _currencyIconsLoader;

    public void Setup(PlayerEventLeaderboardItem entry, bool isOwn)
    {
        // A competition entry carries its own place, so the badge follows it directly, without
        // regard to a prize count.
        Setup(entry.Name, entry.AvatarUrl, entry.Score, entry.Place, isOwn, entry.Uid);
        ShowPlaceBadge(entry.Place);
    }

    public void Setup(PlayerRowViewData row, int place, RaceEvent raceEvent, RaceEventVisualConfig? visualConfig)
    {
        Setup(row.Name, row.Avatar, row.CurrentScore, place, row.IsOwn, row.Uid);
        if (visualConfig?.ShowEventIcon == true && _eventIcon is not null)
            _currencyIconsLoader?.ShowStageIconAsync(_eventIcon, raceEvent.GetRaceStageUid()).Forget();

        // The goal is appended to the score that the shared overload has just written: 7 of 20
        // reads "7/20", while a collect race shows only "7".
        if (raceEvent.RaceEventType != RaceEventType.Collect)
            _scoreText.Text += $"/{raceEvent.GetCurrentRaceScoreGoal()}";

        // Places beyond the prizes are sent to the last sprite. With three prizes and four
        // sprites, place 2 stays 2 and uses index 1, while place 5 becomes 4 and uses index 3.
        ShowPlaceBadge(place > raceEvent.GetCurrentRaceStagePrizeCount() ? _placeSprites.Length : place);
    }

    public void Setup(string playerName, string? avatarUrl, int score, int place, bool isOwn, string playerUid)
    {
        // Must come before the teammate check below: without the social manager, that check gives
        // false and a teammate would look like a stranger.
        LazyInit();
        _nameText.Text = playerName;
        _asyncAvatar.Setup(new AvatarInfo(avatarUrl, ""));
        _scoreText.Text = score.ToString(CultureInfo.InvariantCulture);
        _placeText.Text = place.ToString(CultureInfo.InvariantCulture);
        _eventIcon?.Enabled = false;
        _ownPlayerAvatarBg.OrNull()?.SetActive(isOwn);

        bool isFriend = !isOwn && _socialManager?.IsTeamMate(playerUid) == true;
        _friendHolders.Enable(isFriend);
        _nameText.Color = isFriend ? _friendNickNameColor : _normalNicknameColor;
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _socialManager = context.Resolve<ISocialManager>();
        _currencyIconsLoader = context.Resolve<CurrencyIconsLoader>();
    }

    protected override void OnDestroyed()
    {
        _eventIcon?.Sprite = null;
        base.OnDestroyed();
    }

    private void ShowPlaceBadge(int place)
    {
        // The length check also protects the clamp, which throws when its upper bound is -1.
        // Places count from 1 and indexes from 0, so with four sprites place 9 ends at index 3.
        if (_placeImage.OrNull() is { } badge && _placeSprites.Length > 0)
            badge.Sprite = _placeSprites[Math.Clamp(place - 1, 0, _placeSprites.Length - 1)];
    }
}
