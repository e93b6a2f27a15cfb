/*
 * Builds the goals panel as a root of fixed size that holds a column with two centred rows. Build
 * creates the rows and the event handler first, because the setup of GoalResourcesPanel stores
 * references to them. The goal items themselves are not made here; the panel only receives their
 * templates.
 */
using System.Numerics;
using Tilewind.Meta.Tutorials;
using Tilewind.Meta.Tutorials.Highlighting;

namespace Tilewind.Levels.Goals;

/// <summary>Two rows of goals.</summary>
[Template(Name)]
internal static class GoalResourcesPanelTemplate
{
    public const string Name = "GoalResourcesPanel";

    private const float Spacing = 12;

    public static readonly Vector2 Size = new(480, 196);

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root(size: Size);
        root.NameForTutorials(Match3Element.Goals);
        SceneObject rows = ui.Object(root, "Rows");
        rows.Add<UiColumn>(SetUp);
        SceneObject first = ui.Object(rows, "First");
        first.Add<UiRow>(SetUp);
        SceneObject second = ui.Object(rows, "Second");
        second.Add<UiRow>(SetUp);
        GoalResourcesPanelGameEventHandler events = root.Add<GoalResourcesPanelGameEventHandler>();
        root.Add<GoalResourcesPanel>(panel =>
        {
            panel._gameEventHandler = events;
            panel._goalItemTemplate = Templates.Get(GoalItemTemplate.Name)!;
            panel._highlightTemplates = [Templates.Get(GoalHighlightTemplate.Name)!];
            panel._firstRow = first.Transform;
            panel._secondRow = second.Transform;
            // The panel's own root is the mask target unless a user of the template replaces it,
            // as LevelHeaderTemplate does with a rectangle of 1232 by 496.
            panel._inverseMaskTarget = (UiRect)root.Transform;
        });
        return root;
    }

    private static void SetUp(UiLine line) => (line.Spacing, line.Alignment) = (Spacing, Alignment.MiddleCenter);
}
