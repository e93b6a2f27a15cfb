/*
 * Fills the offer page from the config and the two move counts, and runs the count-up between
 * them. Setup comes first, because it stores the counts that IsEscalated and PlayEscalation read,
 * and it subscribes to the end of the badge's animation. The page starts at the usual count, and
 * the raised one appears when that animation reports its end. OutOfMovesPages.AddGains assigns the
 * authored members.
 */
using System.Globalization;
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Core.Components;
using Tilewind.Ui.Localization;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>Shows the moves that the player can get, and the booster that comes with them.</summary>
public sealed class OutOfMovesOffer : QzvComponent
{
    /// <summary>Pictures of the boosters that come with the moves.</summary>
    [Authored]
    internal List<RewardIconPair> _rewardSprites = [];

    [Authored]
    internal SceneObject _extraBoosters = null!;

    [Authored]
    internal UiImage _extraBoosterIcon = null!;

    [Authored]
    internal SceneObject _plusExtraBoostersText = null!;

    [Authored]
    internal LocalizedTextPro _movesDescription = null!;

    [Authored]
    internal UiText _movesCount = null!;

    [Authored]
    internal EscalatingMoves _escalatingMoves = null!;

    /// <summary>
    /// With 5 usual and 8 offered moves, the offer is escalated: the page shows "+5", the badge is
    /// told to play 3, and "+8" follows.
    /// </summary>
    private int _defaultMovesOffered;
    private int _movesOffered;
    private bool _hasExtraReward;

    /// <summary>Whether repeated attempts have raised the number of moves.</summary>
    public bool IsEscalated => _movesOffered != _defaultMovesOffered;

    public void Setup(OfferConfig offerConfig, int defaultMovesOffered, int movesOffered)
    {
        _defaultMovesOffered = defaultMovesOffered;
        _movesOffered = movesOffered;
        // The sentence names the offered number at once, while the large count still starts from
        // the usual one.
        _movesDescription.SetTextId("OOM_PLUS5_ESCALATING_AND_KEEP_PLAYING", [movesOffered]);
        // Removing the handler before adding it keeps a single subscription however often Setup
        // runs.
        _escalatingMoves.EscalatingMovesAnimationEnded -= ShowOfferedMoves;
        _escalatingMoves.EscalatingMovesAnimationEnded += ShowOfferedMoves;
        ShowMovesCount(defaultMovesOffered);
        _hasExtraReward = !string.IsNullOrEmpty(offerConfig.ExtraReward);
        ShowExtraBoosters(_hasExtraReward);
        if (_hasExtraReward)
            ShowExtraReward(OfferRewards.Split(offerConfig.ExtraReward));
    }

    public void Show()
    {
        SceneObject.SetActive(true);
        _escalatingMoves.EnableBadge();
    }

    /// <summary>Counts up from the usual number of moves.</summary>
    public void PlayEscalation()
    {
        int moves = _movesOffered - _defaultMovesOffered;
        if (_hasExtraReward)
            _escalatingMoves.PlayMovesPlusBoosters(moves);
        else
            _escalatingMoves.PlayJustMoves(moves);
    }

    /// <summary>
    /// Shows the first reward only. An empty list hides the whole page, whereas a missing picture
    /// hides just the booster and its plus sign, leaves the moves in view and logs a warning.
    /// </summary>
    private void ShowExtraReward(string[] uids)
    {
        if (uids.Length == 0)
        {
            ShowExtraBoosters(false);
            SceneObject.SetActive(false);
            return;
        }

        string uid = uids[0];
        // Case is ignored, so the uid in the config may differ in case from the names listed in
        // OutOfMovesPages.
        Sprite? sprite = _rewardSprites.Find(pair => pair.Name.Equals(uid, StringComparison.OrdinalIgnoreCase)).Sprite;
        _extraBoosterIcon.Sprite = sprite;
        if (sprite is not null)
            return;

        ShowExtraBoosters(false);
        QzvDebug.LogWarning(LogCat.General, $"Cannot find sprite for extra booster '{uid}'");
    }

    private void ShowExtraBoosters(bool areShown)
    {
        _extraBoosters.SetActive(areShown);
        _plusExtraBoostersText.SetActive(areShown);
    }

    private void ShowOfferedMoves() => ShowMovesCount(_movesOffered);

    private void ShowMovesCount(int count) => _movesCount.Text = string.Create(CultureInfo.InvariantCulture, $"+{count}");
}
