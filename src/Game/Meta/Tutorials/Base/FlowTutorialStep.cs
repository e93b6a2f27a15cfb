/*
 * Base for tutorial steps tied to a level: it combines the player's record of completed steps and
 * the stages of two levels with conditions that a subclass supplies. Init must come first, since
 * both conditions read what it resolves.
 */
using System.Collections;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Match3.Model.Levels;
using Tilewind.Player;

namespace Tilewind.Meta.Tutorials.Base;

/// <summary>A step that plays inside the map's flow, once, between the win of the previous level and that of its own.</summary>
public abstract class FlowTutorialStep
{
    private string _levelUid = "";
    private string _previousLevelUid = "";
    private IPlayerManager _playerManager = null!;
    private ILocationManager _locationManager = null!;

    public string Name { get; private set; } = "";

    /// <summary>
    /// With the previous level at stage 1 and no record, the subclass decides; at stage 0 it isn't
    /// even asked.
    /// </summary>
    public bool IsEnterCondition =>
        !IsRecorded && _locationManager.GetLevelStage(_previousLevelUid) >= 1 && IsEnterConditionInternal();

    /// <summary>
    /// Any one of the three is enough, so winning the step's own level ends the need for it even
    /// without a record.
    /// </summary>
    public bool IsExitCondition => IsRecorded || _locationManager.GetLevelStage(_levelUid) >= 1 || IsExitConditionInternal();

    private bool IsRecorded => _playerManager.Player!.HasCompletedTutorialStep(Name);

    public void Init(IContext context, TutorialConfig row)
    {
        (Name, _levelUid) = (row.Name ?? "", row.LevelUid ?? "");
        _playerManager = context.Resolve<IPlayerManager>();
        _locationManager = context.Resolve<ILocationManager>();
        _previousLevelUid = context.Resolve<ILevelsOrderingManager>().GetPreviousLevelUid(_levelUid);
        // Comes last, so a subclass can already use Name and both conditions.
        OnInit(context);
    }

    public IEnumerator Execute() => ExecuteInternal();

    protected abstract void OnInit(IContext context);

    protected abstract bool IsEnterConditionInternal();

    protected abstract bool IsExitConditionInternal();

    protected abstract IEnumerator ExecuteInternal();
}
