/*
 * Checks the identity of player and device and the version texts. The user id is created on demand
 * and kept, replaced by a signed-in id, and made anew after a reset.
 */
using Engine.Devices;
using Engine.Testing;
using Tilewind.App.Platform;

namespace Tilewind.Tests.App.Platform;

public class MultiDeviceTests
{
    [Fact]
    public void A_player_keeps_an_id_until_another_takes_its_place()
    {
        using TestStage stage = new();
        string first = MultiDevice.GetUserId();
        // 36 characters are the length of a GUID written with hyphens.
        Assert.Equal(36, first.Length);
        // An empty id means no change.
        MultiDevice.ValidateAuthUser("");
        Assert.Equal(first, MultiDevice.GetUserId());

        MultiDevice.ValidateAuthUser("signed-in");
        Assert.Equal("signed-in", MultiDevice.GetUserId());
        MultiDevice.ResetPlayer();
        Assert.NotEqual(first, MultiDevice.GetUserId());
    }

    [Fact]
    public void The_build_knows_its_version()
    {
        using TestStage stage = new();
        Device.Info = new DeviceInfo { Id = "ABCDEF" };
        Assert.Equal("abcdef", MultiDevice.GetDeviceId());
        Assert.Equal("2.2.3(476)", PlatformUtil.GetFullAppVersion());
    }

    [Theory]
    [InlineData("Android OS 13 / API-33", true, "13")]
    [InlineData("Android OS 13 / API-33", false, "Android OS 13 / API-33")]
    [InlineData("Linux 6.1", true, "Linux 6.1")]
    public void The_systems_version_is_taken_from_its_description(string system, bool isAndroid, string version) =>
        Assert.Equal(version, PlatformUtil.GetPlatformVersion(system, isAndroid, isIos: false));
}
