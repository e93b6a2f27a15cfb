namespace Tilewind.Ui.Lists.Templated;

/// <summary>Fills the recycling list on the same object when it starts.</summary>
public sealed class InitOnStartAdvanced : Component
{
    protected override void OnStarted() => SceneObject.Get<RecyclingScrollListAdvanced>()?.RefillCells();
}
