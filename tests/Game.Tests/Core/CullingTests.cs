/*
 * Tests two services that react to the state of the app. CullingManager switches cameras marked
 * with CameraCulling off at Start and on again at Stop. MemoryAdviceApi passes low memory events
 * on to registered callbacks.
 */
using Engine.Devices;
using Engine.Drawing;
using Engine.Scene;
using Engine.Testing;
using Tilewind.Core.Culling;

namespace Tilewind.Tests.Core;

public class CullingTests
{
    [Fact]
    public void Marked_cameras_rest_while_screens_change()
    {
        using TestStage stage = new();
        ViewCamera kept = NewCamera(isMarked: false);
        ViewCamera culled = NewCamera(isMarked: true);
        ViewCamera lost = NewCamera(isMarked: true);

        CullingManager.Start();
        // Starts are not counted: the single Stop below is enough to bring the culled camera back.
        CullingManager.Start();
        Assert.Equal((true, false), (kept.Enabled, culled.Enabled));

        // Without its mark the camera is no longer the manager's to wake, so it stays off after
        // Stop.
        lost.SceneObject.Get<CameraCulling>()!.DestroyNow();
        CullingManager.Stop();
        Assert.Equal((true, false), (culled.Enabled, lost.Enabled));
    }

    [Fact]
    public void A_warning_is_told_once_and_not_beyond_a_restart()
    {
        using TestStage stage = new();
        int warnings = 0;
        void Count() => warnings++;

        MemoryAdviceApi.Initialize();
        MemoryAdviceApi.Initialize();
        MemoryAdviceApi.RegisterMemoryStateWarn(Count);
        // Both registrations hand over equal delegates, and neither this nor the second Initialize
        // may double the warning.
        MemoryAdviceApi.RegisterMemoryStateWarn(Count);
        AppEvents.LowMemory.Raise();
        Assert.Equal(1, warnings);

        // Restart forgets the callbacks; after Initialize they would have to be registered again.
        MemoryAdviceApi.Restart();
        MemoryAdviceApi.Initialize();
        AppEvents.LowMemory.Raise();
        Assert.Equal(1, warnings);
    }

    private static ViewCamera NewCamera(bool isMarked)
    {
        SceneObject holder = new("Camera");
        ViewCamera camera = holder.Add<ViewCamera>();
        if (isMarked)
            holder.Add<CameraCulling>();

        return camera;
    }
}
