/*
 * Fills the parts that the streak race's intro adds to the shared stage picture.
 */
using System.Globalization;

namespace Tilewind.Meta.Races.Intros;

/// <summary>Shows the picture, number, name and rules of the streak race's current stage in its intro.</summary>
public sealed class FoodEventIntroContent : RaceEventIntroContent
{
    [Authored]
    internal UiText[] _stageNumber = [];

    [Authored]
    internal UiText _streakRaceStageBody = null!;

    [Authored]
    internal UiText _streakRaceStageName = null!;

    /// <summary>
    /// The picture is set before the check, so a race that is not launched, with index -1, still
    /// gets one while its labels stay as built. The index counts from zero and the label from one:
    /// index 0 shows "1".
    /// </summary>
    public void Setup(string raceStageUid, int stageIndex, RaceEventType raceType, string introText, string stageName)
    {
        Setup(raceStageUid);
        if (stageIndex < 0 || raceType != RaceEventType.Streak)
            return;

        _streakRaceStageBody.Text = introText;
        _streakRaceStageName.Text = stageName;
        foreach (UiText label in _stageNumber)
            label.Text = (stageIndex + 1).ToString(CultureInfo.InvariantCulture);
    }

    public void HideRules() => _streakRaceStageBody.SceneObject.SetActive(false);
}
