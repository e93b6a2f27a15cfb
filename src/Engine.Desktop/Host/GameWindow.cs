using System.Diagnostics;
using System.Runtime.InteropServices;
using Engine.Desktop.Drawing;
using Engine.Desktop.Input;
using Engine.Desktop.Sound;
using Engine.Devices;
using Engine.Drawing;
using Engine.Loop;
using Engine.Sound;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Vector2 = System.Numerics.Vector2;

namespace Engine.Desktop.Host;

/// <summary>The window: lets the game run a frame, and shows its picture.</summary>
internal sealed class GameWindow : Game
{
    private const int DrawingStep = 100;
    private const int LeastWidth = 270;
    private const int LeastHeight = 480;
    private const int MostUnseenFrames = 64;
    private const int FramesBetweenHeapTrims = 600;

    /// <summary>A loading screen still gets some 25 pictures a second.</summary>
    private static readonly TimeSpan s_unseenFramesTime = TimeSpan.FromMilliseconds(35);

    private readonly HostOptions _options;
    private readonly GraphicsDeviceManager _graphics;
    private readonly FramePacer _pacer = new();

    /// <summary>The sound device opens on a worker while the main thread sets up the graphics.</summary>
    private readonly Task<DesktopSoundDevice> _openingSound = Task.Run(static () => new DesktopSoundDevice());

    private GameLoop _loop = null!;
    private DesktopPainter _painter = null!;
    private DesktopInput _input = null!;
    private DesktopSoundDevice _sound = null!;
    private SpriteBatch _screen = null!;
    private DesktopNotifications? _notifications;
    private RenderTarget2D? _picture;
    private ScreenDissolve _dissolve;
    private volatile bool _isExitSignalled;
    private bool _isOver;
    private bool _isUnseenFrame;

    public GameWindow(HostOptions options)
    {
        _options = options;
        Vector2 size = options.Size ?? SizeForDisplay();
        _graphics = new GraphicsDeviceManager(this)
        {
            PreferredBackBufferWidth = (int)size.X,
            PreferredBackBufferHeight = (int)size.Y,
            GraphicsProfile = GraphicsProfile.HiDef,
            PreferredDepthStencilFormat = DepthFormat.None,
            SynchronizeWithVerticalRetrace = !IsHurried,
            HardwareModeSwitch = false,
        };

        // The display paces the frames; the pacer helps where it does not.
        IsFixedTimeStep = false;
        InactiveSleepTime = TimeSpan.Zero;
        IsMouseVisible = true;
        Window.Title = options.Title;
        Window.AllowUserResizing = true;
    }

    public int ExitCode { get; private set; }

    /// <summary>Whether frames come as fast as they are made, each a sixtieth of a second long.</summary>
    private bool IsHurried => _options.Frames is not null;

    private Letterbox Box
    {
        get
        {
            Microsoft.Xna.Framework.Rectangle window = Window.ClientBounds;
            PresentationParameters pixels = GraphicsDevice.PresentationParameters;
            return new Letterbox(
                new Vector2(Math.Max(1, window.Width), Math.Max(1, window.Height)),
                new Vector2(pixels.BackBufferWidth, pixels.BackBufferHeight));
        }
    }

    /// <summary>Ends the game as the window's button does, so that it saves. May be called from any thread.</summary>
    /// <remarks>A second signal ends the process at once, in case the game no longer runs frames.</remarks>
    public void ExitOnSignal(PosixSignalContext signal)
    {
        signal.Cancel = !_isExitSignalled;
        _isExitSignalled = true;
    }

    protected override void LoadContent()
    {
        Sdl.SetLeastSize(Window.Handle, LeastWidth, LeastHeight);
        Device.Graphics = new GraphicsInfo { Name = GraphicsDevice.Adapter.Description, Version = "OpenGL" };
        _painter = new DesktopPainter(GraphicsDevice);
        _screen = new SpriteBatch(GraphicsDevice);
        _input = new DesktopInput();
        _sound = _openingSound.GetAwaiter().GetResult();

        // Undrawn frames pass so fast that a worker would finish at another one each time.
        bool needsSameFrames = _options.ScreenshotFile is not null;
        _loop = new GameLoop(new GameClock(BootTime.FindReader()), inlineJobs: needsSameFrames);
        SoundOutput.Device = _sound;
        Clipboard.Connect(static () => Sdl.ClipboardText, static text => Sdl.ClipboardText = text);
        AppEvents.QuitWanted.Add(Exit);
        OtherPrograms.Connect(Browser.Open);
        Notifications.Display = _notifications = IsHurried ? null : DesktopNotifications.TryConnect(_options.Title);
        GameScreen.ChangeWanted += ChangeSize;
        GameScreen.Resize(Box.Size);
        GameScreen.CompletePictures = 0;
        _loop.Presentation.Add(DrawingStep, (_, _) => Paint());
        _options.Start();

        // The driver gives the back buffer the window's size only at a swap, so one is made while the window is hidden.
        GraphicsDevice.Present();
    }

    protected override void Update(GameTime gameTime)
    {
        // The framework runs on for a frame after it was told to end.
        if (_isOver)
            return;

        if (_isExitSignalled)
        {
            _isOver = true;
            Exit();
            return;
        }

        if (_options.TakeLink?.Invoke() is { } link)
            OpenLink(link);

        _input.Read(Box);
        if (AppEvents.IsPaused != _input.IsMinimized)
        {
            _sound.SetPaused(_input.IsMinimized);
            AppEvents.SetPaused(_input.IsMinimized);
        }

        if (AppEvents.IsPaused)
        {
            RunNotifications();
            _pacer.Rest();
            return;
        }

        _sound.Update();
        GameScreen.Resize(Box.Size);
        if (Device.RunsUnseenFrames && !IsHurried && _loop.Frame > 0)
            RunUnseenFrames();

        _loop.Step(IsHurried ? 1 / 60.0 : gameTime.ElapsedGameTime.TotalSeconds);
        if (_loop.Frame % FramesBetweenHeapTrims == 0)
            NativeHeap.TrimInBackground();

        if (_loop.Frame >= _options.Frames)
            Finish();
    }

    protected override void Draw(GameTime gameTime)
    {
        GraphicsDevice.Clear(new Color(_options.Surround.R, _options.Surround.G, _options.Surround.B));
        if (_picture is { } picture)
        {
            Vector2 offset = Box.Offset;
            _screen.Begin(SpriteSortMode.Immediate, BlendState.Opaque, SamplerState.PointClamp);
            _screen.Draw(picture, new Microsoft.Xna.Framework.Vector2(offset.X, offset.Y), Color.White);
            _screen.End();
        }

        if (DesktopHost.IsOffscreen)
            Sdl.FinishDrawing();

        if (!IsHurried)
            _pacer.Pace(Device.TargetFrameRate, hasDisplay: !DesktopHost.IsOffscreen);
    }

    protected override void OnActivated(object sender, EventArgs args)
    {
        base.OnActivated(sender, args);
        AppEvents.FocusChanged.Raise(true);
    }

    protected override void OnDeactivated(object sender, EventArgs args)
    {
        base.OnDeactivated(sender, args);
        AppEvents.FocusChanged.Raise(false);
    }

    protected override void OnExiting(object sender, ExitingEventArgs args)
    {
        AppEvents.Quitting.Raise();
        base.OnExiting(sender, args);
    }

    protected override void UnloadContent()
    {
        _input.Dispose();
        _sound.Dispose();
        _notifications?.Dispose();
        _painter.Dispose();
        _screen.Dispose();
    }

    private static Vector2 SizeForDisplay()
    {
        const float share = 0.85f;
        if (DesktopHost.IsOffscreen)
            return new Vector2(1080, 1920);

        float height = GraphicsAdapter.DefaultAdapter.CurrentDisplayMode.Height * share;
        return new Vector2(MathF.Round(height * 9 / 16), MathF.Round(height));
    }

    /// <summary>Shows the messages that are due while the window is minimised. A click on one brings the window back.</summary>
    private void RunNotifications()
    {
        Notifications.ShowDue();
        if (_notifications is not null && _notifications.TryTakeClick(out int id) && Notifications.Open(id))
            Sdl.RestoreWindow(Window.Handle);
    }

    /// <summary>Brings the window up, and reports the link in the next frame.</summary>
    private void OpenLink(string link)
    {
        _loop.Post(() => AppEvents.OpenLink(link));
        if (AppEvents.IsPaused)
            Sdl.RestoreWindow(Window.Handle);
        else
            Sdl.RaiseWindow(Window.Handle);
    }

    private void ChangeSize(Vector2 size, bool fullScreen)
    {
        _graphics.PreferredBackBufferWidth = (int)size.X;
        _graphics.PreferredBackBufferHeight = (int)size.Y;
        _graphics.IsFullScreen = fullScreen;
        _graphics.ApplyChanges();
    }

    /// <summary>Runs frames that take no game time: the frame that is shown accounts for all of it.</summary>
    private void RunUnseenFrames()
    {
        long start = Stopwatch.GetTimestamp();
        _isUnseenFrame = true;
        for (int i = 0; i < MostUnseenFrames && Device.RunsUnseenFrames; i++)
        {
            _loop.Step(0);
            if (Stopwatch.GetElapsedTime(start) >= s_unseenFramesTime)
                break;
        }

        _isUnseenFrame = false;
    }

    private void Paint()
    {
        if (_isUnseenFrame)
            return;

        if (!IsSeen())
        {
            GameScreen.CompletePictures++;
            return;
        }

        UpdateDissolve();
        Vector2 size = GameScreen.Size;
        RenderTarget2D picture = _painter.Paint(_loop.DrawList, (int)size.X, (int)size.Y);

        // Pages load beside the game, but neither a picture that may be kept nor the first that is shown may have holes,
        // and a screen that has just changed would flash black without its background.
        while ((IsHurried || (_picture is not null && _painter.LacksBackground)) && _painter.Textures.IsWaiting)
        {
            _painter.Textures.WaitForAll();
            picture = _painter.Paint(_loop.DrawList, (int)size.X, (int)size.Y);
        }

        if (!_painter.Textures.IsWaiting)
            GameScreen.CompletePictures++;
        else if (_picture is null)
            return;

        _picture = picture;
    }

    private void UpdateDissolve()
    {
        if (GameScreen.Dissolving != _dissolve)
        {
            _dissolve = GameScreen.Dissolving;
            _painter.HoldPicture();
        }

        _painter.HeldPictureAlpha = _dissolve.Alpha;
    }

    /// <summary>Whether this frame needs to be drawn at all.</summary>
    private bool IsSeen() => _options.ScreenshotFile is null || _loop.Frame + OffscreenCamera.SettlingFrames > _options.Frames;

    private void Finish()
    {
        _isOver = true;
        if (_options.ScreenshotFile is { } file && _picture is { } picture)
            Save(picture, file);

        Exit();
    }

    private void Save(RenderTarget2D picture, string file)
    {
        try
        {
            using FileStream target = File.Create(file);
            picture.SaveAsPng(target, picture.Width, picture.Height);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"The picture could not be written: {failure.Message}");
            ExitCode = 1;
        }
    }
}
