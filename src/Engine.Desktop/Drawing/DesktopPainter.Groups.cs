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
        (RenderTarget2D group, ViewBounds used) = _targets.RentForGroup();
        _groups.Add((group, ViewBounds.None));
        _device.SetRenderTarget(group);

        // Changing between pictures costs most, so each is wiped only when it is drawn on again, and only where it was.
        DrawPart(Textures.Find(s_noPage)!, used, _wipe, alpha: 1);
    }

    public void CutGroup(DrawShape shape, in Matrix4x4 place, bool inverse = false)
    {
        BeginGroup();
        Draw(shape, place, new DrawLook(Tint.White));
        (RenderTarget2D cutter, ViewBounds cut) = TakeGroup();
        DrawPart(cutter, _groups[^1].Bounds, inverse ? _keepOutside : _keepInside, alpha: 1);
        _targets.Return(cutter, cut);
    }

    public void EndGroup(float alpha = 1)
    {
        (RenderTarget2D group, ViewBounds bounds) = TakeGroup();
        Cover(bounds);
        DrawPart(group, bounds, BlendState.AlphaBlend, alpha);
        _targets.Return(group, bounds);
    }

    /// <summary>Goes back to the picture around the innermost group.</summary>
    private (RenderTarget2D Target, ViewBounds Bounds) TakeGroup()
    {
        Flush();
        (RenderTarget2D Target, ViewBounds Bounds) group = _groups[^1];
        _groups.RemoveAt(_groups.Count - 1);
        _device.SetRenderTarget(Target);
        return group;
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

    /// <summary>
    /// Draws a part of a picture of the size of the screen at its own place. What is in it has been masked already.
    /// </summary>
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
