/*
 * Covers the helpers of Util, with the slider's volume curve and the custom screen's scale beside
 * them. The tests are independent: those that need a scene, a canvas or the engine's services make
 * their own TestStage and dispose of it at the end.
 */
using System.Globalization;
using Engine.Scene;
using Engine.Testing;
using Tilewind.Core;
using Tilewind.Core.Numbers;

namespace Tilewind.Tests.Core;

public class UtilTests
{
    /// <summary>
    /// Codes and names match in either letter case. An unknown name comes back unchanged and lends
    /// its first two letters as the code, as Ruritania gives "ru"; null gives empty texts.
    /// </summary>
    [Theory]
    [InlineData("us", "United States", "us")]
    [InlineData("USA", "United States", "us")]
    [InlineData("united states", "United States", "us")]
    [InlineData("Ruritania", "Ruritania", "ru")]
    [InlineData("France métropolitaine", "France métropolitaine", "fr")]
    [InlineData(null, "", "")]
    public void Countries_are_known_by_codes_and_names(string? country, string name, string code)
    {
        using TestStage stage = new();
        Assert.Equal(name, Util.ConvertShortCountryNameToFullName(country));
        Assert.Equal(code, Util.ConvertCountryNameToCountryCode(country));
    }

    [Fact]
    public void Numbers_outside_the_range_are_never_drawn()
    {
        using TestStage stage = new();
        List<string> errors = [];
        // The heavy weight belongs to 5, outside the range, which leaves 1 as the sole candidate.
        Assert.Equal(1, Util.GetRandomWeightedNumber(1, 3, new Dictionary<int, float> { [1] = 0.2f, [5] = 10 }, errors.Add));
        Assert.Empty(errors);

        Dictionary<int, float> noneInRange = new() { [5] = 10, [2] = 0.005f };
        // A weight of 0.005 is too small to count, so the error is reported and a number is still
        // drawn. It must be 1 or 2, since the upper bound of 3 is exclusive.
        Assert.InRange(Util.GetRandomWeightedNumber(1, 3, noneInRange, errors.Add), 1, 2);
        Assert.Equal(["Weights numbers are out of range [1, 3]"], errors);
    }

    [Fact]
    public void A_list_gets_exactly_so_many_copies()
    {
        using TestStage stage = new();
        Row template = new SceneObject("Row").Add<Row>();
        List<Row> rows = [];
        Util.SetListItemInstancesExactCount(rows, 3, template, stage.Canvas.Transform);
        Row first = rows[0];
        Row last = rows[2];

        // Shrinking keeps the instance at the front and destroys those at the end of the list.
        Util.SetListItemInstancesExactCount(rows, 1, template, stage.Canvas.Transform);
        stage.Step();

        Assert.Equal([first], rows);
        Assert.Equal((false, true), (first.Destroyed, last.Destroyed));
        Util.SetListItemInstancesExactCount(rows, -1, template, stage.Canvas.Transform);
        Assert.Empty(rows);
    }

    /// <summary>
    /// The curve is 20 * log10(value), so 0.1 gives -20. By that formula 0.0099 would be about -40,
    /// but so small a value drops straight to the minimum of -80.
    /// </summary>
    [Theory]
    [InlineData(0.0099f, -80)]
    [InlineData(0.1f, -20)]
    [InlineData(1, 0)]
    public void A_slider_is_a_volume(float value, float decibels) =>
        Assert.Equal(decibels, SliderUtility.LinearToDecibel(value, -80, 0), 3);

    [Fact]
    public void Another_resolution_has_a_scale()
    {
        using TestStage stage = new();
        CustomScreen.Init();
        CustomScreen.SetResolution(720, 1280, fullScreen: false);
        Assert.Equal("1.5", CustomScreen.scaleFactor.ToString(CultureInfo.InvariantCulture));
    }

    private sealed class Row : Component;
}
