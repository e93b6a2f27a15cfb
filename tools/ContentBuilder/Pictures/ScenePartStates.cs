using System.Globalization;
using System.Xml.Linq;

namespace Tilewind.ContentBuilder.Pictures;

/// <summary>Makes the restored and the worn picture of a scene part from one drawing.</summary>
/// <remarks>
/// Elements of the class "new" are only in the restored picture, those of the class "old" only in the worn one.
/// What both have in common fades in the worn picture.
/// </remarks>
public static class ScenePartStates
{
    private const string RestoredOnly = "new";
    private const string WornOnly = "old";
    private const string RestoredOutline = "#4a2448";
    private const string WornOutline = "#3c2a44";
    private const float KeptSaturation = 0.38f;
    private const float KeptContrast = 0.68f;

    private static readonly float[] s_dust = [30, 24, 36];
    private static readonly string[] s_colourAttributes = ["fill", "stroke", "stop-color"];

    public static string Restored(string xml) => Without(xml, WornOnly).ToString();

    public static string Worn(string xml)
    {
        XDocument drawing = Without(xml, RestoredOnly);
        IEnumerable<XAttribute> colours = drawing.Descendants()
            .Where(element => !element.AncestorsAndSelf().Any(outer => HasClass(outer, WornOnly)))
            .SelectMany(element => element.Attributes())
            .Where(attribute => s_colourAttributes.Contains(attribute.Name.LocalName) && attribute.Value.StartsWith('#'));
        foreach (XAttribute colour in colours)
            colour.Value = Fade(colour.Value);

        return drawing.ToString();
    }

    private static XDocument Without(string xml, string unwantedClass)
    {
        var drawing = XDocument.Parse(xml);
        drawing.Descendants().Where(element => HasClass(element, unwantedClass)).Remove();
        return drawing;
    }

    private static bool HasClass(XElement element, string name) => (string?)element.Attribute("class") == name;

    private static string Fade(string colour)
    {
        if (colour == RestoredOutline)
            return WornOutline;

        string digits = colour.Length == 4 ? string.Concat(colour[1..].Select(digit => $"{digit}{digit}")) : colour[1..];
        byte[] channels = Convert.FromHexString(digits);
        float grey = 0.3f * channels[0] + 0.59f * channels[1] + 0.11f * channels[2];
        IEnumerable<int> faded = channels.Zip(s_dust,
            (channel, dust) => (int)(dust + KeptContrast * float.Lerp(grey, channel, KeptSaturation)));
        return "#" + string.Concat(faded.Select(channel => channel.ToString("x2", CultureInfo.InvariantCulture)));
    }
}
