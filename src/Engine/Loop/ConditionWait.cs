/*
 * Waits until the condition is true, evaluating it at each MoveNext.
 */
namespace Engine.Loop;

public sealed class ConditionWait(Func<bool> condition) : CustomWait
{
    public override bool KeepWaiting => !condition();
}
