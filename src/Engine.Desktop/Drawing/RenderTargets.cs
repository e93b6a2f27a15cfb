using Microsoft.Xna.Framework.Graphics;

namespace Engine.Desktop.Drawing;

/// <summary>Pictures that are drawn into, all of the size of the screen and used again and again.</summary>
internal sealed class RenderTargets(GraphicsDevice device) : IDisposable
{
    private readonly Stack<RenderTarget2D> _free = new();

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

    public void Dispose()
    {
        while (_free.TryPop(out RenderTarget2D? target))
            target.Dispose();
    }
}
