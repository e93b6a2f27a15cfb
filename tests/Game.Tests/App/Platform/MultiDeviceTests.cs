using Engine.Devices;
using Engine.Testing;
using Tilewind.App.Platform;

namespace Tilewind.Tests.App.Platform;

public class MultiDeviceTests
{
    [Fact]
    public void APlayerKeepsAnIdUntilAnotherTakesItsPlace()
    {
        using TestStage stage = new();
        string first = MultiDevice.GetUserId();
        Assert.Equal(36, first.Length);
        MultiDevice.ValidateAuthUser("");
        Assert.Equal(first, MultiDevice.GetUserId());

        MultiDevice.ValidateAuthUser("signed-in");
        Assert.Equal("signed-in", MultiDevice.GetUserId());
        MultiDevice.ResetPlayer();
        Assert.NotEqual(first, MultiDevice.GetUserId());
    }

    [Fact]
    public void TheBuildKnowsItsVersion()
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
    public void TheSystemsVersionIsTakenFromItsDescription(string system, bool isAndroid, string version) =>
        Assert.Equal(version, PlatformUtil.GetPlatformVersion(system, isAndroid, isIos: false));
}
