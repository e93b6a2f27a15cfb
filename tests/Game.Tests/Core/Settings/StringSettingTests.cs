/*
 * Checks that a StringSetting stores and announces a value only when it differs from the current
 * one.
 */
using Engine.Storage;
using Engine.Testing;
using Tilewind.Core.Settings;

namespace Tilewind.Tests.Core.Settings;

public class StringSettingTests
{
    [Fact]
    public void Only_another_value_is_stored_and_told()
    {
        using TestStage stage = new();
        List<string> told = [];
        StringSetting setting = new("Server/URL", "default");
        setting.ValueChanged += told.Add;
        // Assigning the default changes nothing, so no key is written.
        setting.Value = "default";
        Assert.False(Preferences.Has("Server/URL"));

        setting.Value = "new";
        Assert.Equal(["new"], told);
        // A second instance reads the value back from the preferences.
        Assert.Equal("new", new StringSetting("Server/URL", "default").Value);
    }
}
