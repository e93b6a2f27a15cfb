namespace Tilewind.Ui.Currencies;

/// <summary>A currency with a second label for amounts that are texts rather than numbers, such as durations.</summary>
public interface ICustomCurrencyLocalizator
{
    void UseCustomLocalization(bool useCustom);
}
