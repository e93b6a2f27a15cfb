/*
 * Keys parts of the level screen by the name of an enum value, so the string lookups and highlight
 * states of the base class serve them too.
 */
namespace Tilewind.Meta.Tutorials.Highlighting;

/// <summary>Names a part of the level screen for the lessons.</summary>
public sealed class TutorialMatch3ElementsHighlighter : TutorialElementsHighlighter
{
    [Authored]
    internal Match3Element _match3ElementType;

    public override string ElementType => _match3ElementType.ToString();

    public static void EnableHighlightOfMatchElementsOfType(Match3Element element, bool enable) =>
        EnableHighlightElementsOfType(element.ToString(), enable);

    public static List<TutorialElementsHighlighter> GetMatch3ElementsOfType(Match3Element element) =>
        GetElementsOfType(element.ToString());

    /// <summary>
    /// Lookups see the new type at once; a highlight state already applied stays.
    /// </summary>
    public void SetMatch3ElementType(Match3Element type) => _match3ElementType = type;
}
