using Microsoft.Xna.Framework.Graphics;

namespace Engine.Desktop.Drawing;

/// <summary>Pictures that are drawn into, all of the size of the screen and used again and again.</summary>
internal sealed class RenderTargets(GraphicsDevice device) : IDisposable
{
    private readonly Stack<RenderTarget2D> _free = new();
    private readonly Stack<RenderTarget2D> _clear = new();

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

    /// <summary>A picture without a single pixel.</summary>
    public RenderTarget2D RentClear()
    {
        if (_clear.TryPop(out RenderTarget2D? target))
            return target;

        target = Rent();
        device.SetRenderTarget(target);
        device.Clear(Microsoft.Xna.Framework.Color.Transparent);
        return target;
    }

    /// <summary>Takes back a picture that has been wiped.</summary>
    public void ReturnClear(RenderTarget2D target) => _clear.Push(target);

    public void Dispose()
    {
        while (_free.TryPop(out RenderTarget2D? target) || _clear.TryPop(out target))
            target.Dispose();
    }
}
