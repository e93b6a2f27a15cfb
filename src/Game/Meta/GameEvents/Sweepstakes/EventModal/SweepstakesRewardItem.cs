/*
 * Fills one prize row with a picture and two texts. The text ids are formed from the place, so
 * place 2 shows SWEEPSTAKES_PRIZE_2 and SWEEPSTAKES_PRIZE_INFO_2, and a further place needs both
 * texts.
 */
using Tilewind.Core.Components;
using Tilewind.Meta.GameEvents.Collecting;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.GameEvents.Sweepstakes.EventModal;

/// <summary>One row of the list of prizes.</summary>
public sealed class SweepstakesRewardItem : QzvComponent
{
    [Authored]
    internal UiImage _image = null!;

    [Authored]
    internal LocalizedTextPro _place = null!;

    [Authored]
    internal LocalizedTextPro _placeDescription = null!;

    /// <param name="place">1 for the highest prize.</param>
    public void Setup(int place, Sprite? rewardIcon)
    {
        _image.Show(rewardIcon);
        _place.SetTextId($"SWEEPSTAKES_PRIZE_{place}");
        _placeDescription.SetTextId($"SWEEPSTAKES_PRIZE_INFO_{place}");
    }
}
