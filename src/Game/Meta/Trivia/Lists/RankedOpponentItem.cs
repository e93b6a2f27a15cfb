using System.Globalization;
using System.Numerics;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Trivia.Lists;

/// <summary>The base of the rows that also show a player's trophies, and how often they were challenged.</summary>
public abstract class RankedOpponentItem : OpponentItem
{
    private static readonly Vector2 s_placeOfTwoLines = new(0, -24);

    [Authored]
    internal UiText _rankText = null!;

    [Authored]
    internal LocalizedTextPro _challengesPlayedText = null!;

    protected void SetupRank(int rank, int challengesPlayed)
    {
        _rankText.Text = rank.ToString(CultureInfo.InvariantCulture);
        _challengesPlayedText.FormatSetArgs(challengesPlayed);
        bool hasThirdLine = challengesPlayed >= 1;
        _challengesPlayedText.SceneObject.SetActive(hasThirdLine);
        _lines.AnchoredPosition = hasThirdLine ? default : s_placeOfTwoLines;
    }
}
