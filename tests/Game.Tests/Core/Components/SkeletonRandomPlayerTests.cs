/*
 * Lets a SkeletonRandomPlayer choose clips for a small rig read from JSON, and watches through
 * view.Playing what the choice was. The second list holds the weights, matched to the clips by
 * position.
 */
using Engine.Clips;
using Engine.Scene;
using Engine.Testing;
using Tilewind.Core.Components;

namespace Tilewind.Tests.Core.Components;

public class SkeletonRandomPlayerTests
{
    [Fact]
    public void Clips_without_weight_never_play()
    {
        using TestStage stage = new();
        SkeletonView view = new SceneObject("Hen", stage.Canvas.Transform).Add<SkeletonView>();
        view.Rig = RigReader.Read("""
            {
              "rig": "Hen", "size": [1, 1], "parts": [ { "name": "body", "picture": "" } ],
              "clips": { "Peck": { "seconds": 0.5 }, "Sleep": { "seconds": 0.5 } }
            }
            """u8.ToArray(), "hen.json");
        SkeletonRandomPlayer player = view.SceneObject.Add<SkeletonRandomPlayer>(added => added._skeletonView = view);

        player.PlayRandomSequentialMix(["Peck", "Sleep"], [0, 1]);
        // Looks at 0, 0.4, 0.8, 1.2 and 1.6 seconds, so clips of 0.5 seconds run out in between
        // and new choices are seen too.
        for (int i = 0; i < 5; i++)
        {
            Assert.Equal("Sleep", view.Playing?.Name);
            stage.Run(0.4);
        }

        ClipRun last = view.Playing!;
        player.StopMetaTrack();
        stage.Run(2);
        // The same run object after two seconds shows that stopping ends the choosing but leaves
        // the last run in the view.
        Assert.Same(last, view.Playing);

        player.PlayRandomSequentialMix(["nobody drew this"], null);
        Assert.Single(stage.Errors);
    }
}
