/*
 * Checks how the text language is chosen from the stored preference and the device's culture. A
 * stored choice wins even if it is not supported: Dutch on a French device gives EN, not FR.
 */
using System.Globalization;
using Engine.Devices;
using Engine.Storage;
using Engine.Testing;
using Tilewind.App.Languages;

namespace Tilewind.Tests.App.Languages;

public class LanguageHelperTests
{
    [Theory]
    [InlineData("fr-FR", null, "FR", "FR")]
    [InlineData("ro-RO", null, "", "EN")]
    [InlineData("zh-TW", null, "ZHS", "ZHS")]
    [InlineData("fr-FR", SystemLanguage.Polish, "", "PL")]
    [InlineData("fr-FR", SystemLanguage.Dutch, "", "EN")]
    [InlineData("fr-FR", SystemLanguage.ChineseTraditional, "ZHS", "ZHS")]
    public void The_players_choice_comes_before_the_device(string culture, SystemLanguage? chosen, string direct, string code)
    {
        using TestStage stage = new();
        Device.Info = new DeviceInfo { Culture = CultureInfo.GetCultureInfo(culture) };
        if (chosen is { } language)
            Preferences.Set("CurrentLanguage", (int)language);

        // The direct code covers fewer languages than the config name: Polish has none here, yet
        // still leads to PL.
        Assert.Equal(direct, LanguageHelper.GetISOCodeFromSystemLanguage());
        Assert.Equal("FBTextConfig-" + code, LanguageHelper.GetSystemLanguageTextConfigName());
    }
}
