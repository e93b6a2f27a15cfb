/*
 * Feeds small rig sources to the content builder and checks what it reports or produces. NewSample
 * writes a figure whose second part and only motion are chosen by the test, so that at most one
 * thing is wrong. The refusal tests read Mistakes without building, while the last one has to
 * Build before it can Open the result.
 */
namespace Tilewind.ContentBuilder.Tests;

public class RigTests
{
    /// <summary>
    /// The rows break one rule at a time: a picture that does not exist, a parent that is no part
    /// of this figure, and the name 'body', which NewSample has already given to the first part.
    /// </summary>
    [Theory]
    [InlineData("""{ "name": "wing", "picture": "hen_wing" }""", "there is no picture 'hen_wing'")]
    [InlineData("""{ "name": "wing", "of": "tail" }""", "part 'wing': hangs on 'tail'")]
    [InlineData("""{ "name": "body" }""", "part 'body': is there twice")]
    public void A_wrong_part_is_named_with_its_line(string part, string message)
    {
        using var sample = NewSample(part, motion: "hop");

        string mistake = Assert.Single(sample.Mistakes());
        Assert.Contains("hen.json(", mistake);
        Assert.Contains(message, mistake);
    }

    [Fact]
    public void An_unknown_motion_is_named_with_its_line()
    {
        using var sample = NewSample("""{ "name": "wing" }""", motion: "jumpy");

        // Tap stands on the fifth line of the text in NewSample, so a line added above it there
        // changes this number.
        Assert.Contains("hen.json(5): error CONTENT: clip 'Tap': 'jumpy'", Assert.Single(sample.Mistakes()));
    }

    [Fact]
    public void A_figure_finds_its_pictures_in_other_bundles()
    {
        using var sample = NewSample("""{ "name": "wing", "of": "body" }""", motion: "hop");
        sample.Build();

        using var content = sample.Open();
        // Capitals find the rig written as hen, so the lookup ignores case; its picture lies in
        // the other bundle.
        var rig = content.ReadRig("HEN");
        Assert.Equal("hen_body", rig!.FindPicture(rig.Parts[0].Picture)!.Name);
        Assert.Null(content.ReadRig("goose"));
    }

    private static ContentSample NewSample(string part, string motion)
    {
        var sample = new ContentSample();
        sample.Write("bundles.json", """
            [ { "name": "pictures", "content": [ "pictures/" ] }, { "name": "rigs", "content": [ "rigs/" ] } ]
            """);
        sample.WritePicture("pictures/board/hen_body.svg");
        sample.Write("rigs/hen.json", $$"""
            { "rig": "hen",
              "parts": [ { "name": "body", "picture": "hen_body" },
                         {{part}} ],
              "clips": {
                "Tap": { "seconds": 1, "tracks": [ { "motion": "{{motion}}" } ] } } }
            """);
        return sample;
    }
}
