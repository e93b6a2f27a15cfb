using System.Numerics;
using Tilewind.Ui.Look;

namespace Tilewind.Levels.Goals;

/// <summary>A luggage tag with the goals of the level.</summary>
[Template(Name)]
internal static class GoalResourcesPanelTemplate
{
    public const string Name = "GoalResourcesPanel";

    private const float Spacing = 20;

    private static readonly Vector2 s_size = new(656, 238);

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root(size: s_size);
        ui.Icon(root, "Tag", "goals-tag", 672, new Vector2(0, -4));
        SceneObject goals = ui.Object(root, "Goals", new Vector2(536, 150), new Vector2(36, 10));
        goals.Add<UiRow>(SetUp);
        SceneObject first = ui.Object(goals, "First");
        first.Add<UiRow>(SetUp);
        SceneObject second = ui.Object(goals, "Second");
        second.Add<UiRow>(SetUp);
        root.Add<GoalResourcesPanel>(panel =>
        {
            panel._goalItemTemplate = Templates.Get(GoalItemTemplate.Name)!;
            panel._highlightTemplates = [Templates.Get(GoalHighlightTemplate.Name)!];
            panel._firstRow = first.Transform;
            panel._secondRow = second.Transform;
            panel._inverseMaskTarget = (UiRect)root.Transform;
        });
        return root;
    }

    private static void SetUp(UiRow row) => (row.Spacing, row.Alignment) = (Spacing, Alignment.MiddleCenter);
}
