namespace Tilewind.Levels.OutOfMoves;

/// <summary>The prepared icon of one kind of loss.</summary>
[AuthoredRecord]
public struct OomWarningIconTemplatePair
{
    [Authored]
    public OutOfMovesContentTypes OutOfMovesContentType;

    [Authored]
    public OOMGameEventIcon? Icon;

    [Authored]
    public Transform? IconTransform;
}
