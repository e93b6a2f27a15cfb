using System.Numerics;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;

namespace Tilewind.Ui.Widgets;

/// <summary>Shows a place in a ranking: a medal for a prize place, and a plain number for the others.</summary>
public sealed class RankBadgePosition : QzvComponent
{
    public const string UnrankedTextLoc = "UNRANKED_LOC";
    public const int Unranked = -1;

    private const int MedalCount = 3;

    [Authored]
    private UiImage _medal = null!;

    [Authored]
    private UiText _medalText = null!;

    [Authored]
    private UiText _otherLevelText = null!;

    /// <summary>Shows the "st" of "1st", where a layout has room for it.</summary>
    [Authored]
    internal UiText? _ordinalEndingText;

    private int _prizePlaceCount = MedalCount;

    /// <summary>0 while nothing is shown.</summary>
    public int CurrentPosition { get; private set; }

    public static RankBadgePosition Build(UiBuilder ui, SceneObject parent, Vector2? at = null, float size = 76)
    {
        SceneObject root = ui.Object(parent, "Place", new(size), at);
        return root.Add<RankBadgePosition>(badge =>
        {
            badge._medal = ui.Icon(root, "Medal", "place-medal-1", size);
            badge._medalText = ui.Value(badge._medal.SceneObject, "Number", "", TextStyle.Counter, new(size), new(0, 2));
            badge._otherLevelText = ui.Value(root, "Number", "", TextStyle.Amount with { Size = 42 }, new(size));
        });
    }

    public void Init(int prizePlaceCount) => _prizePlaceCount = prizePlaceCount;

    /// <param name="capPosition">Shows a place beyond the prize places as the limit with a plus sign.</param>
    public void SetPosition(int number, bool capPosition, int limit)
    {
        CurrentPosition = number;
        bool hasMedal = number != Unranked && number <= _prizePlaceCount;
        _medal.SceneObject.SetActive(hasMedal);
        _medal.Sprite = LookPictures.Find($"place-medal-{Math.Clamp(number, 1, MedalCount + 1)}");
        _medalText.Text = $"{number}";
        _ordinalEndingText?.Text = number.ToOrdinalEnding();
        _otherLevelText.SceneObject.SetActive(!hasMedal);
        _otherLevelText.Text = number == Unranked
            ? LocalizationManager.GetLocalizedText(UnrankedTextLoc) ?? ""
            : capPosition ? $"{limit}+" : $"{number}";
    }

    public void HideAll()
    {
        _medal.SceneObject.SetActive(false);
        _otherLevelText.SceneObject.SetActive(false);
        CurrentPosition = 0;
    }

    public void SetPlaceTextColor(Tint color) => _otherLevelText.Color = color;
}
