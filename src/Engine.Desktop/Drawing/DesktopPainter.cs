using System.Numerics;
using Engine.Drawing;
using Engine.Values;
using Microsoft.Xna.Framework.Graphics;
using XnaMatrix = Microsoft.Xna.Framework.Matrix;

namespace Engine.Desktop.Drawing;

/// <summary>Draws with the graphics card, into a picture of the size of the game's screen.</summary>
internal sealed class DesktopPainter : IPainter, IDisposable
{
    /// <summary>With fewer, a page at half size would be enlarged by more than a quarter, and look soft.</summary>
    private const float LeastTexelsPerPixel = 1.6f;

    private static readonly PicturePage s_noPage = new("plain", 1, 1, static () => Stream.Null);

    private readonly GraphicsDevice _device;
    private readonly SpriteEffect _corners;
    private readonly ShaderStore _shaders;
    private readonly TriangleBatch _batch;
    private readonly RenderTargets _targets;
    private readonly List<DrawMask> _masks = [];
    private readonly SamplerState _sampler = new()
    {
        Filter = TextureFilter.Linear,
        AddressU = TextureAddressMode.Clamp,
        AddressV = TextureAddressMode.Clamp,
        MipMapLevelOfDetailBias = -0.5f,
    };

    private Matrix4x4 _worldToView = Matrix4x4.Identity;
    private RenderTarget2D? _scene;
    private RenderTarget2D? _heldScene;
    private PicturePage? _page;
    private DrawEffect? _effect;
    private bool _isGrey;

    /// <summary>Pictures that are collected now, the innermost last, each with the part of the screen that it covers.</summary>
    private readonly List<(RenderTarget2D Target, ViewBounds Bounds)> _groups = [];

    private readonly DrawShape _part = new();

    /// <summary>Keeps what is there as far as the drawn picture is opaque.</summary>
    private readonly BlendState _keepInside = Keep(Blend.SourceAlpha);

    private readonly BlendState _keepOutside = Keep(Blend.InverseSourceAlpha);

    private readonly BlendState _wipe = Keep(Blend.Zero);

    public DesktopPainter(GraphicsDevice device)
    {
        _device = device;
        _corners = new SpriteEffect(device);
        _shaders = new ShaderStore(device);
        _batch = new TriangleBatch(device);
        _targets = new RenderTargets(device);
        Textures = new TextureStore(device);
        Letters = new GlyphSheet(device, Textures);

        var white = new Texture2D(device, 1, 1);
        white.SetData([uint.MaxValue]);
        Textures.Add(s_noPage, white);
    }

    public TextureStore Textures { get; }

    public GlyphSheet Letters { get; }

    public IGlyphSheet Glyphs => Letters;

    /// <summary>Whether the last picture has a hole of the size of the screen, because a page is still loading.</summary>
    public bool LacksBackground { get; private set; }

    /// <summary>The opacity with which the held picture covers the next ones. At 0 it is let go.</summary>
    public float HeldPictureAlpha { get; set; }

    private Vector2 Size => new(_targets.Width, _targets.Height);

    private RenderTarget2D Target => _groups.Count > 0 ? _groups[^1].Target : _scene!;

    /// <summary>Keeps the last picture, to be drawn over the next ones.</summary>
    public void HoldPicture()
    {
        ReleaseHeldPicture();
        (_heldScene, _scene) = (_scene, null);
    }

    /// <summary>Draws everything that the list shows and gives back the picture, which stays until the next one.</summary>
    public RenderTarget2D Paint(DrawList list, int width, int height)
    {
        Textures.BeginFrame(width, height);
        Letters.BeginFrame(Textures.IsScreenNew);
        if (_scene is not null)
            _targets.Return(_scene);

        _targets.Resize(width, height);
        _scene = _targets.Rent();
        _device.SetRenderTarget(_scene);
        _device.Clear(Microsoft.Xna.Framework.Color.Black);

        // A failure in the last frame may have left some open.
        _masks.Clear();
        _groups.Clear();
        LacksBackground = false;
        list.Paint(this);

        Flush();
        DrawHeldPicture();
        Textures.EndFrame();
        _device.SetRenderTarget(null);
        return _scene;
    }

    public void Use(in Matrix4x4 worldToView)
    {
        Flush();
        _worldToView = worldToView;
    }

    public PixelGrid GridOf(in Matrix4x4 place) => PixelGrid.Of(place, _worldToView, Size);

    public void Draw(DrawShape shape, in Matrix4x4 place, in DrawLook look)
    {
        if (_groups.Count > 0)
            Cover(ViewBounds.Of(shape, place * _worldToView, Size));

        uint tint = DrawVertex.Pack(look.Tint, look.Style == DrawStyle.Additive);
        foreach (ShapePart part in shape.Parts)
        {
            Select(part.Page ?? s_noPage, look);
            if (!_batch.HasRoom(shape.Vertices.Length, part.IndexCount))
                Flush();

            ReadOnlySpan<ushort> indices = shape.Indices.Slice(part.FirstIndex, part.IndexCount);
            if (part.Page is { } page && Textures.MayNeedFullSize(page) && NeedsFullSize(page, shape.Vertices, indices, place))
                Textures.RequireFullSize(page);

            if (part.Page is { } drawn)
                LookForBackground(drawn, shape, place, look);

            if (look.HidesBackFaces)
                _batch.AddFacing(shape.Vertices, indices, place, _worldToView, tint);
            else
                _batch.Add(shape.Vertices, indices, place, tint);
        }
    }

    public void PushMask(in DrawMask mask)
    {
        Flush();
        _masks.Add(mask);
    }

    public void PopMask()
    {
        Flush();
        _masks.RemoveAt(_masks.Count - 1);
    }

    public void Dispose()
    {
        _scene?.Dispose();
        _heldScene?.Dispose();
        _targets.Dispose();
        Textures.Dispose();
        _shaders.Dispose();
        _corners.Dispose();
        _sampler.Dispose();
        DisposeBlends();
    }

    private void DrawHeldPicture()
    {
        if (_heldScene is { } held && HeldPictureAlpha > 0)
            DrawPart(held, ViewBounds.Whole, BlendState.AlphaBlend, HeldPictureAlpha);
        else
            ReleaseHeldPicture();
    }

    private void ReleaseHeldPicture()
    {
        if (_heldScene is { } held)
            _targets.Return(held);

        _heldScene = null;
    }

    /// <summary>A background is missing unless something that is drawn later covers its place, such as a transition.</summary>
    private void LookForBackground(PicturePage page, DrawShape shape, in Matrix4x4 place, in DrawLook look)
    {
        bool isMissing = !Textures.Has(page);
        if (isMissing != LacksBackground && look.Tint.A >= 1
            && ViewBounds.Of(shape, place * _worldToView, Size) == ViewBounds.Whole)
            LacksBackground = isMissing;
    }

    /// <summary>Judges by two sides of the first triangle. Stretching along only one of them does not count.</summary>
    private bool NeedsFullSize(
        PicturePage page, ReadOnlySpan<DrawVertex> vertices, ReadOnlySpan<ushort> indices, in Matrix4x4 place)
    {
        Matrix4x4 toView = place * _worldToView;
        return indices is [var a, var b, var c, ..] && IsCoarse(vertices[a], vertices[b]) && IsCoarse(vertices[b], vertices[c]);

        bool IsCoarse(in DrawVertex from, in DrawVertex to)
        {
            float texels = ((to.Uv - from.Uv) * new Vector2(page.Width, page.Height)).Length();
            float pixels = Vector2.Distance(
                ScreenPoints.FromView(from.Position, toView, Size), ScreenPoints.FromView(to.Position, toView, Size));
            return texels < pixels * LeastTexelsPerPixel;
        }
    }

    private void Select(PicturePage page, in DrawLook look)
    {
        bool isGrey = look.Style == DrawStyle.Grey;
        if (ReferenceEquals(page, _page) && ReferenceEquals(look.Effect, _effect) && isGrey == _isGrey)
            return;

        Flush();
        _page = page;
        _effect = look.Effect;
        _isGrey = isGrey;
    }

    private void Flush()
    {
        if (_batch.IsEmpty)
            return;

        if (_page is null || Textures.Find(_page) is not { } texture)
        {
            _batch.Clear();
            return;
        }

        Shader shader = _shaders.Find(ShaderName(), texture.Format == SurfaceFormat.Alpha8, _masks.Count);
        if (_effect is { } effect)
            shader.Set(effect.Values);

        for (int i = 0; i < _masks.Count; i++)
            shader.SetMask(i, PixelMask.From(_masks[i], _worldToView, Size));

        Apply(texture, shader, _worldToView, BlendState.AlphaBlend);
        _batch.Flush();
    }

    private string ShaderName()
    {
        if (_isGrey)
            return ShaderStore.Grey;

        return _effect?.Name ?? ShaderStore.Plain;
    }

    private void Apply(Texture2D texture, Shader shader, in Matrix4x4 worldToView, BlendState blend)
    {
        // The framework's own corner shader adds a projection of its own, which is taken back here.
        Viewport viewport = _device.Viewport;
        Matrix4x4 pixels = Matrix4x4.CreateOrthographicOffCenter(0, viewport.Width, viewport.Height, 0, 0, -1);
        Matrix4x4.Invert(pixels, out Matrix4x4 undo);
        _corners.TransformMatrix = ToXna(worldToView * undo);

        _device.BlendState = blend;
        _device.DepthStencilState = DepthStencilState.None;
        _device.RasterizerState = RasterizerState.CullNone;
        _corners.CurrentTechnique.Passes[0].Apply();
        shader.Apply();
        _device.Textures[0] = texture;
        _device.SamplerStates[0] = _sampler;
    }

    private static XnaMatrix ToXna(in Matrix4x4 m) => new(
        m.M11, m.M12, m.M13, m.M14, m.M21, m.M22, m.M23, m.M24, m.M31, m.M32, m.M33, m.M34, m.M41, m.M42, m.M43, m.M44);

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

    /// <summary>Ends the innermost group and returns to the render target that encloses it.</summary>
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
        Apply(picture, _shaders.Find(ShaderStore.Plain, forLetters: false, masks: 0), Matrix4x4.Identity, blend);
        _batch.Flush();
    }

    private void DisposeBlends()
    {
        _keepInside.Dispose();
        _keepOutside.Dispose();
        _wipe.Dispose();
    }
}
