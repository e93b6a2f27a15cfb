using System.Numerics;
using Engine.Drawing;
using Engine.Values;
using Microsoft.Xna.Framework.Graphics;

namespace Engine.Desktop.Drawing;

internal sealed partial class DesktopPainter
{
    private readonly Stack<RenderTarget2D> _groups = new();
    private readonly DrawShape _whole = new();

    /// <summary>Keeps what is there as far as the drawn picture is opaque.</summary>
    private readonly BlendState _keepInside = Keep(Blend.SourceAlpha);

    private readonly BlendState _keepOutside = Keep(Blend.InverseSourceAlpha);

    private BlendState _blend = BlendState.AlphaBlend;

    private RenderTarget2D Target => _groups.TryPeek(out RenderTarget2D? group) ? group : _scene!;

    public void BeginGroup()
    {
        Flush();
        RenderTarget2D group = _targets.Rent();
        _groups.Push(group);
        Clear(group);
    }

    public void CutGroup(DrawShape shape, in Matrix4x4 place, bool inverse = false)
    {
        Flush();
        RenderTarget2D cutter = _targets.Rent();
        Clear(cutter);
        Draw(shape, place, new DrawLook(Tint.White));
        Flush();

        _device.SetRenderTarget(Target);
        _blend = inverse ? _keepOutside : _keepInside;
        DrawWhole(cutter, alpha: 1);
        _blend = BlendState.AlphaBlend;
        _targets.Return(cutter);
    }

    public void EndGroup(float alpha = 1)
    {
        Flush();
        RenderTarget2D group = _groups.Pop();
        _device.SetRenderTarget(Target);
        DrawWhole(group, alpha);
        _targets.Return(group);
    }

    private static BlendState Keep(Blend share) => new()
    {
        ColorSourceBlend = Blend.Zero,
        AlphaSourceBlend = Blend.Zero,
        ColorDestinationBlend = share,
        AlphaDestinationBlend = share,
    };

    private void Clear(RenderTarget2D target)
    {
        _device.SetRenderTarget(target);
        _device.Clear(Microsoft.Xna.Framework.Color.Transparent);
    }

    /// <summary>Draws a picture of the size of the screen over the whole target. Masks have already cut what is in it.</summary>
    private void DrawWhole(Texture2D picture, float alpha)
    {
        if (_whole.IsEmpty)
            _whole.AddQuad(null, new Rect(-1, -1, 2, 2), new Rect(0, 0, 1, 1), DrawVertex.Pack(Tint.White));

        Matrix4x4 camera = _worldToView;
        DrawMask[] masks = [.. _masks];
        _worldToView = Matrix4x4.Identity;
        _masks.Clear();
        _effect = null;
        _batch.Add(_whole.Vertices, _whole.Indices, Matrix4x4.Identity, DrawVertex.Pack(Tint.White.WithAlpha(alpha)));
        Apply(picture, ShaderStore.Plain);
        _batch.Flush();
        _masks.AddRange(masks);
        _worldToView = camera;
        _page = null;
    }

    private void DisposeBlends()
    {
        _keepInside.Dispose();
        _keepOutside.Dispose();
    }
}
