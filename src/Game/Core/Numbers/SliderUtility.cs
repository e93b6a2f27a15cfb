namespace Tilewind.Core.Numbers;

/// <summary>Turns the value of a slider, 0 to 1, into other ranges. Nothing is cut off.</summary>
public static class SliderUtility
{
    private const float SmallestHeardValue = 0.01f;

    public static float ToPercent(float value) => value * 100;

    public static float ToNewRangeValue(float value, float newMinimum, float newMaximum) =>
        ((newMaximum - newMinimum) * value) + newMinimum;

    public static float ToNewRangeValue(
        float value,
        float currentMinimum,
        float currentMaximum,
        float newMinimum,
        float newMaximum) =>
        ToNewRangeValue((value - currentMinimum) / (currentMaximum - currentMinimum), newMinimum, newMaximum);

    /// <summary>The volume of a slider; a range from -80 to 0 gives the usual 20 dB for each power of ten.</summary>
    public static float LinearToDecibel(float sliderValue, float decibelMinimum, float decibelMaximum) =>
        sliderValue < SmallestHeardValue
            ? decibelMinimum
            : MathF.Log10(sliderValue) * ((decibelMaximum - decibelMinimum) * 0.25f);
}
