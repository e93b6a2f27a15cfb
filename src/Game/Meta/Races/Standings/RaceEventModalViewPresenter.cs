/*
 * Adds a flag to the goal race view, set from the view model and cleared on hiding.
 */
namespace Tilewind.Meta.Races.Standings;

/// <summary>The view of the plain race.</summary>
public sealed class RaceEventModalViewPresenter : GoalRaceModalViewPresenter
{
    [Authored]
    internal SceneObject _flagGo = null!;

    public override void RefreshRemoteDataDependent(RaceCompetitionViewModel viewModel)
    {
        // Off when a finished race left the player without a prize place.
        _flagGo.SetActive(viewModel.FlagActive);
        base.RefreshRemoteDataDependent(viewModel);
    }

    protected override void OnHide()
    {
        _flagGo.SetActive(false);
        base.OnHide();
    }
}
