/*
 * Checks the way from a rig's JSON to a drawn figure: RigReader turns the text into a Rig or
 * refuses it with the place of the mistake, and SkeletonView draws it with skin, clip and marks.
 * The figure test gives the rig made-up pictures and reads from a RecordingPainter which ones were
 * drawn.
 */
using System.Numerics;
using System.Text;
using Engine.Clips;
using Engine.Drawing;

namespace Engine.Tests.Clips;

public class RigTests
{
    /// <summary>
    /// The parts cover the cases the test needs: a wing that hangs on the body, an egg that is
    /// hidden until the clip shows it, and a skin that swaps one picture but only colours another.
    /// </summary>
    private const string Hen = """
        { "rig": "Hen", "size": [1.2, 1],
          "parts": [ { "name": "body", "picture": "hen_body", "pivot": [0.5, 0] },
                     { "name": "wing", "of": "body", "picture": "hen_wing", "pivot": [0.8, 0.9] },
                     { "name": "egg", "picture": "hen_egg", "hidden": true } ],
          "skins": { "gold": { "body": "hen_body_gold", "wing": "#ffcc00" } },
          "clips": { "Lay": { "seconds": 1, "marks": [ { "at": 0.5, "call": "Laid" } ],
                              "tracks": [ { "part": "egg", "value": "shown", "keys": [[0, 1]] },
                                          { "part": "wing", "value": "angle", "keys": [[0, 0], [1, 90, "linear"]] } ] } } }
        """;

    /// <summary>
    /// Each row breaks one thing, from the JSON itself to a missing name, an unknown part or motion
    /// and a text where a number belongs. The expected text is only the start of the message, after
    /// the file's name.
    /// </summary>
    [Theory]
    [InlineData("{", "line 1: not JSON")]
    [InlineData("{\"parts\": []}", "rig: needs a name")]
    [InlineData("{\"rig\": \"A\", \"parts\": [{\"name\": \"a\", \"of\": \"b\"}]}", "part 'a': hangs on 'b'")]
    [InlineData(
        "{\"rig\": \"A\", \"clips\": {\"Hop\": {\"seconds\": 1, \"tracks\": [{\"part\": \"leg\"}]}}}",
        "clip 'Hop': moves a part 'leg'")]
    [InlineData(
        "{\"rig\": \"A\", \"clips\": {\"Hop\": {\"seconds\": 1, \"tracks\": [{\"motion\": \"jumpy\"}]}}}",
        "clip 'Hop': 'jumpy' is none")]
    [InlineData("{\"rig\": \"A\", \"clips\": {\"Hop\": {\"seconds\": \"long\"}}}", "a value")]
    public void A_wrong_file_is_refused_with_its_place(string json, string message)
    {
        RigFormatException failure =
            Assert.Throws<RigFormatException>(() => RigReader.Read(Encoding.UTF8.GetBytes(json), "hen.json"));
        Assert.StartsWith("hen.json: " + message, failure.Message);
    }

    [Fact]
    public void A_figure_shows_its_skin_moves_its_parts_and_tells_where_they_are()
    {
        using var stage = new TestStage();
        SkeletonView view = Show();
        view.SetSkin("gold");
        // The skin gives the body a new picture and the wing a colour, so the wing keeps its own
        // picture. The egg is still hidden.
        Assert.Equal(["hen_body_gold", "hen_wing"], PartsDrawn());

        Vector3 wing = view.PositionOf("wing");
        var marks = new List<string>();
        view.Marked += (_, mark) => marks.Add(mark.Call);
        view.Play("Lay");
        // Half a second reaches the mark at 0.5 and is enough for the egg to show.
        stage.Run(0.5);

        Assert.Equal(["hen_body_gold", "hen_wing", "hen_egg"], PartsDrawn());
        Assert.Equal(["Laid"], marks);
        // By now the wing has turned to 45 degrees, but about its own pivot, so its position stays
        // the same.
        Assert.Equal(wing, view.PositionOf("wing"));

        IReadOnlyList<string> PartsDrawn()
        {
            var painter = new RecordingPainter();
            view.Draw(painter, 1);
            return painter.Calls[0].Pages;
        }

        SkeletonView Show()
        {
            Rig rig = RigReader.Read(Encoding.UTF8.GetBytes(Hen), "hen.json");
            // Each picture gets a page of its own under the same name, so the pages of the first
            // draw call tell which parts were drawn and in what order.
            rig.FindPicture = static name =>
                new Sprite(name, new PicturePage(name, 256, 256, static () => Stream.Null), new Rect(0, 0, 256, 256));
            return new SceneObject("hen", stage.Canvas.Transform).Add<SkeletonView>(added => added.Rig = rig);
        }
    }
}
