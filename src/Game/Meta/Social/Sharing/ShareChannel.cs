using Engine.Devices;
using Tilewind.App.Logging;
using Tilewind.Services.Permissions;

namespace Tilewind.Meta.Social.Sharing;

/// <summary>Another app of the phone to which a message or a picture can be handed.</summary>
/// <remarks>Without the host's plug-in, as on a desktop, nothing is sent.</remarks>
public sealed class ShareChannel
{
    private const string SmsPermission = "android.permission.SEND_SMS";

    private readonly string _plugInName;
    private readonly bool _isAvailableWithoutPlugIn;

    private ShareChannel(string name, bool isAvailableWithoutPlugIn) =>
        (_plugInName, _isAvailableWithoutPlugIn) = ("com.kitewren.social." + name, isAvailableWithoutPlugIn);

    public static ShareChannel Instagram { get; } = new(nameof(Instagram), isAvailableWithoutPlugIn: false);

    public static ShareChannel SMS { get; } = new(nameof(SMS), isAvailableWithoutPlugIn: true);

    /// <summary>It never counts as available.</summary>
    public static ShareChannel WeChat { get; } = new(nameof(WeChat), isAvailableWithoutPlugIn: false);

    public static ShareChannel Whatsapp { get; } = new(nameof(Whatsapp), isAvailableWithoutPlugIn: true);

    public bool IsAvailable => this != WeChat && (SharePlugIns.Find(_plugInName)?.IsAvailable ?? _isAvailableWithoutPlugIn);

    /// <summary>An SMS needs the permission, and is dropped if the player refuses it.</summary>
    public void SendMessage(string message)
    {
        if (FindPlugIn() is not { } plugIn)
            return;

        if (this != SMS || HasSmsPermission())
        {
            plugIn.SendMessage(message);
            return;
        }

        AndroidPermissionsController.Instance.RequestPermission(SmsPermission, status =>
        {
            if (status == PermissionStatus.Granted)
                plugIn.SendMessage(message);
        });
    }

    public void SharePicture(string path) => FindPlugIn()?.SharePicture(path);

    private static bool HasSmsPermission()
    {
        bool isHeld = AndroidPermissionsController.Instance.HasPermission(SmsPermission);
        QzvDebug.Log(LogCat.Social, $"has permission: {isHeld}");
        return isHeld;
    }

    private ISharePlugIn? FindPlugIn()
    {
        ISharePlugIn? plugIn = SharePlugIns.Find(_plugInName);
        if (plugIn is null)
            QzvDebug.LogWarning("Not supported on Editor");

        return plugIn;
    }
}
