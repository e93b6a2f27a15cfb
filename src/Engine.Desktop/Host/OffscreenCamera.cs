using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using Engine.Desktop.Drawing;
using Engine.Drawing;
using Engine.Loop;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Engine.Desktop.Host;

/// <summary>Draws the current frame of a game loop that has no window into a PNG file.</summary>
/// <remarks>
/// The graphics device belongs to the thread that made it, and tests run on many, so it has a thread of its own. The caller waits
/// while that thread reads the scene.
/// </remarks>
public static partial class OffscreenCamera
{
    /// <summary>Letters take two frames to settle on their pixels.</summary>
    internal const int SettlingFrames = 3;

    private static readonly Lazy<BlockingCollection<Action<GraphicsDevice>>> s_jobs = new(StartThread);

    public static void Take(string file)
    {
        DrawList scene = GameLoop.Current.DrawList;
        var done = new TaskCompletionSource();
        s_jobs.Value.Add(device =>
        {
            try
            {
                Draw(device, scene, file);
                done.SetResult();
            }
            catch (Exception failure)
            {
                done.SetException(failure);
            }
        });
        done.Task.GetAwaiter().GetResult();
    }

    private static void Draw(GraphicsDevice device, DrawList scene, string file)
    {
        using var painter = new DesktopPainter(device);
        RenderTarget2D picture = null!;
        for (int frame = 0; frame < SettlingFrames || painter.Textures.IsWaiting; frame++)
        {
            painter.Textures.WaitForAll();
            picture = painter.Paint(scene, (int)GameScreen.Size.X, (int)GameScreen.Size.Y);
        }

        using FileStream target = File.Create(file);
        picture.SaveAsPng(target, picture.Width, picture.Height);
    }

    private static BlockingCollection<Action<GraphicsDevice>> StartThread()
    {
        if (OperatingSystem.IsLinux())
        {
            SetNativeVariable("SDL_VIDEODRIVER", "offscreen", overwrite: 0);
            SetNativeVariable("ALSOFT_DRIVERS", "null", overwrite: 0);
        }

        var jobs = new BlockingCollection<Action<GraphicsDevice>>();
        new Thread(() => Serve(jobs)) { IsBackground = true }.Start();
        return jobs;
    }

    private static void Serve(BlockingCollection<Action<GraphicsDevice>> jobs)
    {
        using var game = new Game();
        using var graphics = new GraphicsDeviceManager(game) { GraphicsProfile = GraphicsProfile.HiDef };
        game.RunOneFrame();
        foreach (Action<GraphicsDevice> job in jobs.GetConsumingEnumerable())
        {
            job(game.GraphicsDevice);

            // The device deletes disposed textures only when it presents a frame.
            game.GraphicsDevice.Present();
        }
    }

    /// <summary>Native libraries don't see variables that are set through <see cref="Environment"/>.</summary>
    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetNativeVariable(string name, string value, int overwrite);
}
