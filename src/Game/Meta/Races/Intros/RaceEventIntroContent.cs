using Tilewind.Core.Components;
using Tilewind.Meta.Races.Looks;

namespace Tilewind.Meta.Races.Intros;

/// <summary>Shows the picture of a race's current stage in its intro.</summary>
public class RaceEventIntroContent : QzvComponent
{
    [Authored]
    internal EventPictureRenderer _eventPictureRenderer = null!;

    public void Setup(string raceStageUid) => _eventPictureRenderer.ShowStagePicture(raceStageUid, RacePictures.Intro);
}
