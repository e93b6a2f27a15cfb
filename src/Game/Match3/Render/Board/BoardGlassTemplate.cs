/*
 * Builds one pane whose image lets the pointer through, so that it does not block touches on what
 * lies beneath.
 */
using System.Numerics;

namespace Tilewind.Match3.Render.Board;

[Template(Name)]
internal static class BoardGlassTemplate
{
    public const string Name = "BoardGlass";

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root(size: new Vector2(100));
        root.Add<UiImage>(static glass => glass.CatchesPointer = false);
        return root;
    }
}
