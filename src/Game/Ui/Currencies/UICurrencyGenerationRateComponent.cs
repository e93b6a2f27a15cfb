using System.Globalization;

namespace Tilewind.Ui.Currencies;

/// <summary>Shows the amount of a currency that is produced per interval of minutes.</summary>
public sealed class UICurrencyGenerationRateComponent : UICurrencyBaseComponent
{
    private const string TimeText = "/{0} min";

    [Authored]
    internal UiText _time = null!;

    public void Setup(Sprite? icon, int number, float time)
    {
        Setup(icon, number);
        _time.Text = string.Format(CultureInfo.InvariantCulture, TimeText, time);
    }
}
