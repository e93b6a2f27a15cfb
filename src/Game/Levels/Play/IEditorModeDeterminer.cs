namespace Tilewind.Levels.Play;

/// <summary>Tells whether the level runs in the editor.</summary>
public interface IEditorModeDeterminer
{
    bool IsEditor { get; }
}
