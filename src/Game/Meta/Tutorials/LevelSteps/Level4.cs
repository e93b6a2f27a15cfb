using System.Collections;
using Engine.Clips;

namespace Tilewind.Meta.Tutorials.LevelSteps;

/// <summary>Shows a first move on thick grass. Despite its name, it plays in level 9.</summary>
public sealed class Level4 : FirstMoveStep
{
    private const float OutroSeconds = 1.5f;

    protected override IEnumerator PlayOutro()
    {
        _intro1Screen.GetInChildren<Animator>()!.Play("Hide");
        yield return Wait.Seconds(OutroSeconds);
    }
}
