using System.Numerics;
using Tilewind.Levels.Characters;
using Tilewind.Levels.Screens;
using Tilewind.Meta.Tutorials;
using Tilewind.Meta.Tutorials.Highlighting;
using Tilewind.Ui.Look;

namespace Tilewind.Levels.Goals;

/// <summary>The panel above the board: the character, the goals and the moves.</summary>
[Template(Name)]
internal static class LevelHeaderTemplate
{
    public const string Name = "LevelHeader";

    public static readonly Vector2 Size = new(1032, 296);

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root(size: Size);
        SceneObject panel = ui.Panel(root, "Panel", Size).SceneObject;
        SceneObject goals = Copy(panel, GoalResourcesPanelTemplate.Name, Vector2.Zero);

        // A player who looks at the board before paying for moves sees the whole panel, up to the edges of the screen.
        SceneObject seen = ui.Object(root, "Seen", Size + new Vector2(200, 200));
        goals.Get<GoalResourcesPanel>()!.InverseMaskTarget = (UiRect)seen.Transform;
        Copy(panel, TurnsPanelTemplate.Name, new(364, 0));
        SceneObject character = ui.Object(panel, "Character", new Vector2(232, 248), new(-390, 2));
        character.NameForTutorials(Match3Element.Deduri);
        character.Add<Match3CharacterController>(controller => controller._holder = character.Transform);
        return root;
    }

    private static SceneObject Copy(SceneObject parent, string template, Vector2 at)
    {
        SceneObject copy = Templates.Copy(Templates.Get(template)!, parent.Transform, active: true);
        ((UiRect)copy.Transform).AnchoredPosition = at;
        return copy;
    }
}
