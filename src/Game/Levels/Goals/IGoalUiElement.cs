namespace Tilewind.Levels.Goals;

/// <summary>Something that draws attention when its goal is the last one.</summary>
public interface IGoalUiElement
{
    bool IsCompleted { get; }

    void Highlight(IReadOnlyList<SceneObject> templates);

    void StopHighlight();
}
