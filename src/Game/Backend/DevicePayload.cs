/*
 * Prepares one payload that its owner keeps and reuses. Create fills the fixed values once,
 * FetchAdvertisingId adds the advertising id when the platform delivers it, and Refresh overwrites
 * the user, device, session and time. ToForm then copies the payload into a flat dictionary of
 * strings. RPCService calls Refresh and ToForm in that order for each batch it posts; without
 * Refresh the form would repeat the session and time of the batch before.
 */
using System.Globalization;
using Engine.Devices;
using Tilewind.App.Constants;
using Tilewind.App.Languages;
using Tilewind.App.Platform;
using Tilewind.Core;
using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Backend;

/// <summary>
/// Describes the device, the build and the player. Both channels to the game server send it with every request.
/// </summary>
internal static class DevicePayload
{
    /// <summary>Fills the values that don't change while the game runs.</summary>
    public static Payload Create()
    {
        DeviceInfo device = Device.Info;
        // Numbers are turned into text here because ToForm hands them on unchanged. User, device,
        // session and time are left to Refresh, so a new payload isn't ready to send yet.
        return new Payload
        {
            DModel = device.Model,
            DName = device.Name,
            SysMem = Decimal(device.MemoryMegabytes),
            GDevice = Decimal(Device.Graphics.DeviceId),
            GName = Device.Graphics.Name,
            GVendor = Device.Graphics.Vendor,
            GVendorId = Decimal(Device.Graphics.VendorId),
            GDeviceVersion = Device.Graphics.Version,
            GMem = Decimal(Device.Graphics.MemoryMegabytes),
            Os = device.OperatingSystem,
            Cpu = Decimal(device.ProcessorCount),
            CpuType = device.ProcessorType,
            Platform = PlatformUtil.GetPlatform(),
            Tz = Util.GetTimeZone(),
            TzOffset = Util.GetTimeZoneOffset(),
            BundleIdentifier = PlatformUtil.GetAppIdentifier(),
            BundleVersion = PlatformUtil.GetAppVersion(),
            BundleDisplayName = PlatformUtil.GetBundleDisplayName(),
            BuildNumber = PlatformUtil.GetBundleVersion(),
            Language = LanguageHelper.GetISOCodeFromSystemLanguage(),
            Country = PlatformUtil.GetCurrentCountryCode(),
            IsDebug = AppDefinesConverter.QzvDebugBuild,
        };
    }

    /// <summary>
    /// Writes into the payload that the caller already holds. A form made before the platform has
    /// answered lacks the id; later ones pick it up without another call.
    /// </summary>
    public static async Task FetchAdvertisingId(Payload payload) => payload.AdvertisingId = await Privacy.GetAdvertisingId();

    /// <summary>Sets the values that can change from one request to the next.</summary>
    public static void Refresh(Payload payload, string? sessionId, string? userId = null, string? deviceId = null)
    {
        // Empty counts as missing: for null and for "" the id comes from MultiDevice. RPCService
        // passes neither id, so both are asked for again with each batch.
        payload.Uid = string.IsNullOrEmpty(userId) ? MultiDevice.GetUserId() : userId;
        payload.DeviceUid = string.IsNullOrEmpty(deviceId) ? MultiDevice.GetDeviceId() : deviceId;
        // The session has no such fallback: null overwrites the one of the request before.
        payload.Session = sessionId;
        payload.Time = Util.UnixLocalTimestamp().ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>Returns the values under the keys of the form-post channel.</summary>
    public static Dictionary<string, string?> ToForm(Payload payload)
    {
        // The keys follow no single style (gvendorid, device_uid, BundleVersion), so they can't be
        // derived from the property names. Two values aren't plain copies: a null session becomes
        // an empty string, and tzoffset is asked for again instead of being taken from the
        // payload.
        Dictionary<string, string?> form = new()
        {
            ["dmodel"] = payload.DModel,
            ["dname"] = payload.DName,
            ["sysmem"] = payload.SysMem,
            ["gdevice"] = payload.GDevice,
            ["gname"] = payload.GName,
            ["gvendor"] = payload.GVendor,
            ["gvendorid"] = payload.GVendorId,
            ["gdeviceversion"] = payload.GDeviceVersion,
            ["gmem"] = payload.GMem,
            ["os"] = payload.Os,
            ["cpu"] = payload.Cpu,
            ["cputype"] = payload.CpuType,
            ["platform"] = payload.Platform,
            ["tz"] = payload.Tz,
            ["BundleIdentifier"] = payload.BundleIdentifier,
            ["BundleVersion"] = payload.BundleVersion,
            ["BundleDisplayName"] = payload.BundleDisplayName,
            ["BuildNumber"] = payload.BuildNumber,
            ["language"] = payload.Language,
            ["country"] = payload.Country,
            ["uid"] = payload.Uid,
            ["device_uid"] = payload.DeviceUid,
            ["advertising_id"] = payload.AdvertisingId,
            ["session_id"] = payload.Session ?? "",
            ["t"] = payload.Time,
            ["tzoffset"] = Decimal(Util.GetTimeZoneOffset()),
        };
        // Other builds leave the key out altogether instead of sending "false".
        if (payload.IsDebug)
            form["debug_mode"] = "true";

        return form;
    }

    /// <summary>
    /// The invariant culture keeps the digits and the minus sign of a number such as -60 the same
    /// whatever the device's language.
    /// </summary>
    private static string Decimal(int number) => number.ToString(CultureInfo.InvariantCulture);
}
