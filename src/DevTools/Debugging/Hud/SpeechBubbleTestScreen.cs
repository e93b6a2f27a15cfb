using System.Numerics;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.DevTools.Diagnostics;
using Tilewind.Ui.OverlayDialogs;

namespace Tilewind.DevTools.Debugging.Hud;

/// <summary>Builds buttons around the middle of the screen, each of which shows a reward bubble with other settings.</summary>
internal static class SpeechBubbleTestScreen
{
    private static readonly (Vector2 Place, BubbleDirection Direction, int Rewards, string Text, bool AutoHide)[] s_tests =
    [
        (new(-390, 480), BubbleDirection.Right, 1, "", true),
        (new(0, 480), BubbleDirection.Bottom, 9, "GENERIC_OK", false),
        (new(390, 480), BubbleDirection.Left, 3, "", false),
        (new(-390, -120), BubbleDirection.Top, 6, "GENERIC_OK", true),
        (new(0, -120), BubbleDirection.Top, 12, "", false),
        (new(390, -120), BubbleDirection.Bottom, 0, "GENERIC_OK", true),
    ];

    public static SceneObject Create(Transform parent)
    {
        var ui = new UiBuilder();
        SceneObject screen = ui.Object(parent.SceneObject, "SpeechBubbleTestScreen");
        screen.Transform.MoveToBack();
        foreach ((int index, var test) in s_tests.Index())
        {
            UiButton button = ui.PlainButton(screen, $"Bubble {index + 1}", "", new Vector2(260), test.Place);
            button.Face!.Color = DebugLayout.ButtonFace;
            button.SceneObject.Add<SpeechBubbleTest>(bubble =>
            {
                (bubble._button, bubble._text) = (button, button.Caption);
                (bubble._maxRewardsToShow, bubble._rewardText) = (test.Rewards, test.Text);
                bubble._overlayDialogConfig = new OverlayDialogConfig
                {
                    TargetTransform = button.Transform,
                    Direction = test.Direction,
                    AutoHide = test.AutoHide,
                };
            });
        }

        return screen;
    }
}
