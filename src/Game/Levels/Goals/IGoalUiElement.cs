namespace Tilewind.Levels.Goals;

/// <summary>A goal's view, which can be highlighted when it is the last open goal.</summary>
public interface IGoalUiElement
{
    bool IsCompleted { get; }

    void Highlight(IReadOnlyList<SceneObject> templates);

    void StopHighlight();
}
