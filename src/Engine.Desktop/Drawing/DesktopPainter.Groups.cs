using System.Numerics;
using Engine.Drawing;
using Engine.Values;
using Microsoft.Xna.Framework.Graphics;

namespace Engine.Desktop.Drawing;

internal sealed partial class DesktopPainter
{
    /// <summary>Pictures that are collected now, the innermost last, each with the part of the screen that it covers.</summary>
    private readonly List<(RenderTarget2D Target, ViewBounds Bounds)> _groups = [];

    private readonly DrawShape _part = new();

    /// <summary>Keeps what is there as far as the drawn picture is opaque.</summary>
    private readonly BlendState _keepInside = Keep(Blend.SourceAlpha);

    private readonly BlendState _keepOutside = Keep(Blend.InverseSourceAlpha);

    private readonly BlendState _wipe = Keep(Blend.Zero);

    private RenderTarget2D Target => _groups.Count > 0 ? _groups[^1].Target : _scene!;

    public void BeginGroup()
    {
        Flush();
        _groups.Add((_targets.RentClear(), ViewBounds.None));
        _device.SetRenderTarget(Target);
    }

    public void CutGroup(DrawShape shape, in Matrix4x4 place, bool inverse = false)
    {
        BeginGroup();
        Draw(shape, place, new DrawLook(Tint.White));
        Flush();
        (RenderTarget2D cutter, ViewBounds cut) = _groups[^1];
        _groups.RemoveAt(_groups.Count - 1);

        _device.SetRenderTarget(Target);
        ViewBounds content = _groups[^1].Bounds;
        DrawPart(cutter, content, inverse ? _keepOutside : _keepInside, alpha: 1);
        GiveBack(cutter, cut);
    }

    public void EndGroup(float alpha = 1)
    {
        Flush();
        (RenderTarget2D group, ViewBounds bounds) = _groups[^1];
        _groups.RemoveAt(_groups.Count - 1);

        _device.SetRenderTarget(Target);
        Cover(bounds);
        DrawPart(group, bounds, BlendState.AlphaBlend, alpha);
        GiveBack(group, bounds);
    }

    private static BlendState Keep(Blend share) => new()
    {
        ColorSourceBlend = Blend.Zero,
        AlphaSourceBlend = Blend.Zero,
        ColorDestinationBlend = share,
        AlphaDestinationBlend = share,
    };

    private void Cover(ViewBounds bounds)
    {
        if (_groups.Count > 0)
            _groups[^1] = _groups[^1] with { Bounds = _groups[^1].Bounds.With(bounds) };
    }

    /// <summary>Wipes only what was drawn on, which is mostly a small part of the screen.</summary>
    private void GiveBack(RenderTarget2D group, ViewBounds bounds)
    {
        _device.SetRenderTarget(group);
        DrawPart(Textures.Find(s_noPage)!, bounds, _wipe, alpha: 1);
        _device.SetRenderTarget(Target);
        _targets.ReturnClear(group);
    }

    /// <summary>Draws a part of a picture of the size of the screen at its own place. What is in it has been masked already.</summary>
    private void DrawPart(Texture2D picture, ViewBounds bounds, BlendState blend, float alpha)
    {
        if (bounds.IsEmpty)
            return;

        _part.Clear();
        _part.AddQuad(null, bounds.Place, bounds.Uv, DrawVertex.Pack(Tint.White.WithAlpha(alpha)));
        _batch.Add(_part.Vertices, _part.Indices, Matrix4x4.Identity, uint.MaxValue);
        Apply(picture, _shaders.Find(ShaderStore.Plain, masks: 0), Matrix4x4.Identity, blend);
        _batch.Flush();
    }

    private void DisposeBlends()
    {
        _keepInside.Dispose();
        _keepOutside.Dispose();
        _wipe.Dispose();
    }
}
