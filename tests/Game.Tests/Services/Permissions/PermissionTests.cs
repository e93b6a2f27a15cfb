/*
 * Checks when a runtime permission is asked for, what the caller is told and what is remembered.
 * Each case stores an earlier result, puts a fake phone in place as the static host, requests the
 * permission and compares the question, the report and the stored number.
 */
using Engine.Devices;
using Engine.Storage;
using Engine.Testing;
using Tilewind.Services.Permissions;

namespace Tilewind.Tests.Services.Permissions;

public class PermissionTests
{
    private const string Permission = "android.permission.POST_NOTIFICATIONS";

    /// <summary>
    /// A stored Denied blocks the question, so the phone's Granted is not heard. A stored Granted
    /// does not block it, because the phone itself says that the permission is missing.
    /// </summary>
    [Theory]
    [InlineData(PermissionStatus.NotRequested, PermissionAnswer.Granted, true, PermissionStatus.Granted)]
    [InlineData(PermissionStatus.NotRequested, PermissionAnswer.DeniedForGood, true, PermissionStatus.DeniedDontAskAgain)]
    [InlineData(PermissionStatus.Denied, PermissionAnswer.Granted, false, PermissionStatus.Denied)]
    [InlineData(PermissionStatus.Granted, PermissionAnswer.Denied, true, PermissionStatus.Denied)]
    public void A_missing_permission_is_asked_for_unless_it_was_refused(
        PermissionStatus storedBefore, PermissionAnswer answer, bool isAsked, PermissionStatus storedAfter)
    {
        using var stage = new TestStage();
        var phone = new Phone(answer);
        RuntimePermissions.Host = phone;
        AndroidPermissionsController.CachePermissionsResults(Permission, storedBefore);
        List<PermissionStatus> reported = [];

        AndroidPermissionsController.Instance.RequestPermission(Permission, reported.Add);

        Assert.Equal(isAsked, phone.WasAsked);
        // The caller hears only Granted or Denied, while DeniedDontAskAgain is kept in the
        // preferences.
        Assert.Equal([storedAfter == PermissionStatus.Granted ? storedAfter : PermissionStatus.Denied], reported);
        Assert.Equal((int)storedAfter, Preferences.GetInt("QZV.Permission." + Permission));
    }

    private sealed class Phone(PermissionAnswer answer) : IPermissionHost
    {
        /// <summary>
        /// From API level 33 on, Android treats posting notifications as a runtime permission.
        /// </summary>
        public int ApiLevel => 33;

        public bool WasAsked { get; private set; }

        public bool IsGranted(string permission) => false;

        public void Request(string permission, Action<PermissionAnswer> callback)
        {
            WasAsked = true;
            callback(answer);
        }
    }
}
