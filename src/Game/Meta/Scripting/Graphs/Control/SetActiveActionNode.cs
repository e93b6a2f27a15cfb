/*
 * Reads the target when the flow arrives, reduces it to a scene object and sets that object's
 * active state to IsActive. A missing target is logged and changes nothing.
 */
using Tilewind.App.Logging;

namespace Tilewind.Meta.Scripting.Graphs.Control;

/// <summary>Shows or hides a scene object, or the scene object of a component.</summary>
public sealed class SetActiveActionNode : InstantActionNode
{
    public const string Target = nameof(Target);

    public SetActiveActionNode() => AddInput(Target);

    [Authored]
    public bool IsActive { get; set; } = true;

    protected override void Run(ActionGraphContext graphContext, CancellationToken cancellationToken)
    {
        // OrNull comes first, because a destroyed object would still match its type below.
        SceneObject? target = this.ReadInput<EngineObject>(Target).OrNull() switch
        {
            SceneObject sceneObject => sceneObject,
            Component component => component.SceneObject,
            Transform transform => transform.SceneObject,
            _ => null,
        };
        if (target is null)
            QzvDebug.LogError(LogCat.Graph, "Target is null for SetActiveAction");
        else
            target.SetActive(IsActive);
    }
}
