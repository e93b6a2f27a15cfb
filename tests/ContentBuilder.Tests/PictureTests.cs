/*
 * Builds small content folders from SVG and JSON sources, opens the result and checks sprites by
 * their numbers and by single pixels. The content tests share one path: write sources into a
 * ContentSample, call Build, call Open, then look sprites up by name. Pixel loads the page a
 * sprite lies on and reads one colour from it. The last three tests skip the build and work on
 * PagePixels directly: its smaller levels, its packed form and its answer to broken data.
 */
using System.Numerics;
using Engine.Content;
using Engine.Drawing;

namespace Tilewind.ContentBuilder.Tests;

public class PictureTests
{
    /// <summary>
    /// Puts all that lies below pictures/ into a single bundle, so these tests depend on folders
    /// and atlas settings but not on how bundles are divided.
    /// </summary>
    private const string OneBundle = """[ { "name": "main", "content": [ "pictures/" ] } ]""";

    [Fact]
    public void A_picture_is_found_with_its_layout_and_its_pixels()
    {
        using var sample = new ContentSample();
        sample.Write("bundles.json", OneBundle);
        // The scale doubles pixels but not units: hen stays 16 by 16 in Size, while its Source on
        // the page is 32 by 32.
        sample.Write("pictures/board/atlas.json", """{ "scale": 2, "secondNames": { "icon_hen": "hen" } }""");
        sample.WritePicture("pictures/board/hen.svg", "pivot 4 12; nine: 5 4 3 2 pad: 1 2 3 4");
        sample.WritePicture("pictures/board/sky.svg", viewBox: "-8 40 16 1200", colour: "#00ff00");
        sample.Build();

        using var content = sample.Open();
        var hen = content.FindSprite("HEN")!;
        Assert.Same(hen, content.FindSprite("hen"));
        Assert.Equal(hen.Source, content.FindSprite("icon_hen")!.Source);
        Assert.Equal(new Vector2(16, 16), hen.Size);
        Assert.Equal(new Vector2(32, 32), hen.Source.Size);
        // The comment in the drawing gives the pivot in units from the top left, the sprite as a
        // fraction from the bottom left: 4 / 16 = 0.25 and 1 - 12 / 16 = 0.25.
        Assert.Equal(new Vector2(0.25f, 0.25f), hen.Pivot);
        Assert.Equal(new Edges(5, 4, 3, 2), hen.Border);
        Assert.Equal(new Edges(1, 2, 3, 4), hen.Pad);
        Assert.Equal(0xff0000ffu, Pixel(hen, 0, 0));
        // One pixel left of the sprite still has its edge colour, so filtering at the border does
        // not blend in empty page.
        Assert.Equal(0xff0000ffu, Pixel(hen, -1, 0));
        Assert.Equal(0u, Pixel(hen, 17, 0));

        var sky = content.FindSprite("sky")!;
        // At scale 2 sky is 1200 * 2 = 2400 pixels high, and it must land on a page other than
        // hen's.
        Assert.NotSame(hen.Page, sky.Page);
        // Place keeps the corner of the view box in unscaled units, negative values included.
        Assert.Equal(new Vector2(-8, 40), content.FindAtlasOf("sky")!.Pictures["sky"].Place);
        // Pixel 24 at scale 2 is unit -8 + 24 / 2 = 4 of the drawing, so the view box's offset
        // must be taken into account to hit the painted part.
        Assert.Equal(0xff00ff00u, Pixel(sky, 24, 0));
    }

    [Fact]
    public void Variants_and_frames_become_pictures_of_their_own()
    {
        using var sample = new ContentSample();
        sample.Write("bundles.json", OneBundle);
        sample.WritePicture("pictures/board/bee.svg", "variants: blue=240");
        sample.WritePicture("pictures/board/coin.svg", "frames: 2");
        sample.Build();

        using var content = sample.Open();
        var atlas = content.FindAtlasOf("bee")!;
        // The variant is added beside its base picture, but the frames replace theirs: there is no
        // plain "coin" among the keys.
        Assert.Equal(["bee", "bee_blue", "coin0", "coin1"], atlas.Pictures.Keys);

        // A variant value of 240 turns the red drawing blue, as a turn of the hue by 240 degrees
        // does.
        Assert.Equal(0xffff0000u, Pixel(atlas.FindSprite("bee_blue")!, 0, 0));
        Assert.Equal(0xff0000ffu, Pixel(atlas.FindSprite("coin0")!, 0, 0));
        Assert.Equal(0u, Pixel(atlas.FindSprite("coin1")!, 0, 0));
    }

    [Fact]
    public void A_restorable_part_is_drawn_restored_and_worn()
    {
        using var sample = new ContentSample();
        sample.Write("bundles.json", OneBundle);
        // Three columns, each 4 wide: the unmarked red belongs to both states, the green only to
        // the new one and the blue only to the old one.
        sample.Write("pictures/bay/house.svg", """
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 12 4">
              <!-- restorable -->
              <rect width="4" height="4" fill="#f00"/>
              <rect class="new" x="4" width="4" height="4" fill="#0f0"/>
              <g class="old"><rect x="8" width="4" height="4" fill="#00f"/></g>
            </svg>
            """);
        sample.Build();

        using var content = sample.Open();
        // Samples x at 1, 5 and 9, one pixel inside each column and away from the borders, where
        // smoothing could mix colours.
        uint[] Row(string name) => [.. new[] { 1, 5, 9 }.Select(x => Pixel(content.FindSprite(name)!, x, 1))];
        const uint Red = 0xff0000ff, FadedRed = 0xff443880, Green = 0xff00ff00, Blue = 0xffff0000, Clear = 0;
        Assert.Equal([Red, Green, Clear], Row("house-new"));
        Assert.Equal([FadedRed, Clear, Blue], Row("house-old"));
    }

    [Fact]
    public void A_scene_is_put_together_from_pictures_of_other_folders()
    {
        using var sample = new ContentSample();
        sample.Write("bundles.json", OneBundle);
        sample.WritePicture("pictures/bay/sky.svg");
        sample.WritePicture("pictures/bay/house.svg", viewBox: "0 8 16 8", colour: "#0000ff");
        sample.Write(
            "pictures/cover/atlas.json",
            """{ "scenes": { "view": { "width": 16, "height": 16, "parts": [ "sky", "house" ] } } }""");
        sample.Build();
        // Only a part in another folder changes between the builds. The scene's own folder is
        // untouched, so a build that looked there alone would keep the old blue house.
        sample.WritePicture("pictures/bay/house.svg", viewBox: "0 8 16 8", colour: "#00ff00");
        sample.Build();

        using var content = sample.Open();
        var view = content.FindSprite("view")!;
        Assert.Equal(0xff0000ffu, Pixel(view, 0, 7));
        // The house's view box begins at y = 8, so row 7 still shows the sky and row 8 is the
        // first of the house.
        Assert.Equal(0xff00ff00u, Pixel(view, 0, 8));
    }

    [Fact]
    public void A_figure_becomes_one_picture_in_its_skin()
    {
        using var sample = new ContentSample();
        sample.Write("bundles.json", """[ { "name": "main", "content": [ "pictures/", "rigs/" ] } ]""");
        sample.Write("pictures/board/atlas.json", """{ "figures": { "icon": { "rig": "Hen", "skin": "blue" } } }""");
        sample.WritePicture("pictures/board/body.svg");
        sample.WritePicture("pictures/board/wing.svg", viewBox: "0 0 16 8", colour: "#ffffff");
        // The wing is white so that the skin's colour comes out pure, and flipped so that its
        // painted left side appears on the right, where x = 200 is sampled.
        sample.Write("rigs/Hen.json", """
            {
              "rig": "Hen",
              "parts": [
                { "name": "body", "picture": "body" },
                { "name": "wing", "of": "body", "picture": "wing", "flipped": true, "at": [0, 0.25] },
                { "name": "eyes", "picture": "body", "hidden": true }
              ],
              "skins": { "blue": { "wing": "#0000ff" } }
            }
            """);
        sample.Build();

        using var content = sample.Open();
        Sprite icon = content.FindSprite("icon")!;
        Assert.Equal(new Vector2(256, 256), icon.Size);
        Assert.Equal(0xff0000ffu, Pixel(icon, 60, 60));
        Assert.Equal(0xffff0000u, Pixel(icon, 200, 60));
        Assert.Equal(0u, Pixel(icon, 200, 200));
    }

    [Fact]
    public void Smaller_levels_are_averages_down_to_one_pixel()
    {
        using var page = new PagePixels(3, 2);
        byte[] full =
        [
            10, 0, 0, 255, 20, 0, 0, 255, 99, 99, 99, 99,
            30, 0, 8, 255, 40, 0, 8, 255, 99, 99, 99, 99,
        ];
        full.CopyTo(page.Pixels);
        MipLevels.Fill(page);

        // Level 0 takes 3 * 2 * 4 = 24 bytes, so the next one starts at 24. Halving rounds down: 3
        // by 2 becomes 1 by 1.
        Assert.Equal([new PageLevel(3, 2, 0), new PageLevel(1, 1, 24)], page.Levels);
        // Averages the left 2 by 2 block: red (10 + 20 + 30 + 40) / 4 = 25, blue (0 + 0 + 8 + 8) /
        // 4 = 4. The odd third column, filled with 99, has no share in it.
        Assert.Equal([25, 0, 4, 255], page.Pixels[24..28].ToArray());
    }

    [Fact]
    public void A_page_unpacked_at_half_size_begins_with_its_second_level()
    {
        using var page = new PagePixels(22, 10);
        new Random(1).NextBytes(page.Pixels);

        using PagePixels half = PagePixels.Unpack(page.Pack(), atHalfSize: true);

        Assert.Equal((11, 5), (half.Width, half.Height));
        // Pixels holds the levels one after another, so the half-size page must equal the full one
        // from its second level to the end, smaller levels included.
        Assert.Equal(page.Pixels[page.Levels[1].Start..], half.Pixels);
    }

    [Fact]
    public void A_damaged_page_is_refused()
    {
        var packed = new PagePixels(64, 64).Pack();

        // ThrowsAny also accepts types derived from IOException, such as the one for a stream that
        // ends early. Throws below wants exactly InvalidDataException.
        Assert.ThrowsAny<IOException>(() => PagePixels.Unpack(packed[..^30]));
        Assert.Throws<InvalidDataException>(() => PagePixels.Unpack(packed[1..]));
    }

    /// <summary>
    /// Coordinates are pixels of the page, counted from the top left of the sprite's Source, and
    /// may reach outside it. The four bytes are red, green, blue, alpha; read as a little-endian
    /// number they become 0xAABBGGRR, so red is 0xff0000ff and blue 0xffff0000.
    /// </summary>
    private static uint Pixel(Sprite sprite, int x, int y)
    {
        using var page = sprite.Page.LoadPixels()!;
        // The index below uses the width of the loaded page but the position from the sprite,
        // which fit together only if both sizes agree.
        Assert.Equal((sprite.Page.Width, sprite.Page.Height), (page.Width, page.Height));
        return BitConverter.ToUInt32(page.Pixels[((((int)sprite.Source.Y + y) * page.Width + (int)sprite.Source.X + x) * 4)..]);
    }
}
