using Tilewind.Core.Components;

namespace Tilewind.Meta.Tutorials;

/// <summary>Names a part of the level screen for the lessons.</summary>
public sealed class TutorialMatch3ElementsHighlighter : QzvComponent
{
    [Authored]
    internal Match3Element _match3ElementType;

    public string ElementType => _match3ElementType.ToString();

    public void SetMatch3ElementType(Match3Element type) => _match3ElementType = type;
}
