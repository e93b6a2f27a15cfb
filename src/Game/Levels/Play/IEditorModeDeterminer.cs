namespace Tilewind.Levels.Play;

/// <summary>Tells whether a level is being made instead of played.</summary>
public interface IEditorModeDeterminer
{
    bool IsEditor { get; }
}
