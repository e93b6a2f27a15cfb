using Microsoft.Xna.Framework.Graphics;

namespace Engine.Desktop.Drawing;

/// <summary>Pictures that are drawn into, all of the size of the screen and used again and again.</summary>
internal sealed class RenderTargets(GraphicsDevice device) : IDisposable
{
    private readonly Stack<RenderTarget2D> _free = new();
    private readonly Stack<(RenderTarget2D Target, ViewBounds Used)> _used = new();

    public int Width { get; private set; }

    public int Height { get; private set; }

    public void Resize(int width, int height)
    {
        if (width == Width && height == Height)
            return;

        Dispose();
        Width = width;
        Height = height;
    }

    public RenderTarget2D Rent() => _free.TryPop(out RenderTarget2D? target)
        ? target
        : new RenderTarget2D(
            device,
            Width,
            Height,
            mipMap: false,
            SurfaceFormat.Color,
            DepthFormat.None,
            preferredMultiSampleCount: 0,
            RenderTargetUsage.PreserveContents);

    public void Return(RenderTarget2D target)
    {
        if (target.Width == Width && target.Height == Height)
            _free.Push(target);
        else
            target.Dispose();
    }

    /// <summary>A picture for a group, with the part that its last group drew on and that must be wiped first.</summary>
    public (RenderTarget2D Target, ViewBounds Used) RentForGroup() =>
        _used.TryPop(out var last) ? last : (Rent(), ViewBounds.Whole);

    public void Return(RenderTarget2D target, ViewBounds used) => _used.Push((target, used));

    public void Dispose()
    {
        while (_free.TryPop(out RenderTarget2D? target))
            target.Dispose();

        while (_used.TryPop(out var used))
            used.Target.Dispose();
    }
}
