/*
 * Builds the gallery's lists page under the panel's own transform and shrinks it to 95 percent.
 * The rows that the panel offers are left unused.
 */
using System.Numerics;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.DevTools.Debugging.Screen;
using Tilewind.DevTools.Gallery.Widgets;

namespace Tilewind.DevTools.Debugging.Benches;

/// <summary>Shows the gallery's list sandbox inside the game.</summary>
internal sealed class DebugSandboxPanelController : DebugPanelController
{
    private const float Scale = 0.95f;

    protected override void OnInit(DebugRows rows) =>
        ListsPage.Show(Transform, convertsOldList: true, showsAvatars: false).Transform.LocalScale = new Vector3(Scale);
}
