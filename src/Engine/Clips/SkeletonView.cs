using System.Numerics;
using Engine.Drawing;
using Engine.Loop;
using Engine.Motion;
using Engine.Scene;
using Engine.Ui;
using Engine.Values;

namespace Engine.Clips;

/// <summary>Shows a figure and plays its clips. The figure fits into the rectangle and keeps its shape.</summary>
public class SkeletonView : UiGraphic
{
    [Authored]
    private Rig? _rig;

    private ClipPlayer? _player;

    /// <summary>The players of tracks 1 and up. A higher track poses its parts over the lower ones.</summary>
    private readonly List<ClipPlayer> _upperTracks = [];

    private PartPose[] _poses = [];
    private Matrix3x2[] _places = [];
    private Sprite?[] _sprites = [];
    private Tint[] _tints = [];
    private bool _posed;

    private Vector2 _shownSize;

    public Rig? Rig
    {
        get => _rig;
        set
        {
            if (ReferenceEquals(_rig, value))
                return;

            _rig = value;
            _player = null;
            _upperTracks.Clear();
            ShapeChanged();
        }
    }

    /// <summary>The skin that is used until another one is set.</summary>
    [field: Authored]
    public string StartSkin { get; set; } = "";

    /// <summary>Looped as soon as the figure is shown; empty for none.</summary>
    [field: Authored]
    public string StartClip { get; set; } = "";

    public string Skin { get; private set; } = "";

    /// <summary>How fast the clips run; 0 holds them.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Raised for the marks of every clip.</summary>
    public event Action<ClipRun, ClipMark>? Marked;

    /// <summary>The playing clip, or null.</summary>
    public ClipRun? Playing => _player?.Current;

    private ClipPlayer? Player
    {
        get
        {
            if (_player is null && _rig is not null)
                Bind(_rig);

            return _player;
        }
    }

    protected override bool FadesAsOne => true;

    protected override float ShapeAlpha => _poses.Length > 0 ? _poses[0].Alpha : 1;

    /// <summary>True when the figure's file has that clip; any other name plays a stock motion.</summary>
    public bool HasClip(string name) => _rig?.Clips.IsAuthored(name) ?? false;

    public float LengthOf(string clip) => _rig?.Clips.Find(clip)?.Clip.Seconds ?? 0;

    /// <summary>Plays a clip in place of whatever plays or waits on its track.</summary>
    public ClipRun? Play(string clip, bool loops = false, int track = 0) => PlayerOf(track)?.Play(clip, loops);

    /// <summary>The clip that plays on a track, or null.</summary>
    public ClipRun? PlayingOn(int track) => track == 0 ? Playing : _upperTracks.ElementAtOrDefault(track - 1)?.Current;

    /// <summary>Plays a clip after those that wait, or a time after the last one began.</summary>
    public ClipRun? Queue(string clip, bool loops = false, float delay = 0) => Player?.Queue(clip, loops, delay);

    /// <summary>Ends all clips; the figure keeps its pose.</summary>
    public void ClearClips()
    {
        Player?.Clear();
        for (int i = 0; i < _upperTracks.Count; i++)
            _upperTracks[i].Clear();
    }

    public void ShowAtRest()
    {
        if (Player is null)
            return;

        RestParts();
        PoseChanged();
    }

    public bool HasSkin(string name) => _rig?.FindSkin(name) is not null;

    /// <summary>Applies a skin. An unknown or empty name restores the figure's own sprites.</summary>
    public void SetSkin(string name)
    {
        Skin = name;
        if (Player is null || _rig is null)
            return;

        RigSkin? skin = _rig.FindSkin(name);
        for (int i = 0; i < _rig.Parts.Count; i++)
        {
            RigPart part = _rig.Parts[i];
            string picture = skin?.Pictures.GetValueOrDefault(part.Name) ?? part.Picture;
            _sprites[i + 1] = picture.Length == 0 ? null : _rig.FindPicture(picture);
            _tints[i + 1] = skin?.Tints.GetValueOrDefault(part.Name, Tint.White) ?? Tint.White;
        }

        PoseChanged();
    }

    /// <summary>Returns the world position of a part's pivot, so that other objects can follow it.</summary>
    public Vector3 PositionOf(string part)
    {
        int index = _rig?.IndexOf(part) ?? -1;
        if (index < 0 || Player is null)
            return Transform.Position;

        Vector2 pivot = Vector2.Transform(PivotOf(index), Places()[index]);
        return Transform.ToWorld(new Vector3(pivot, 0));
    }

    /// <summary>Advances the animation immediately instead of in the next frame.</summary>
    public void Advance(float seconds)
    {
        if (Player is not { } player
            || (player.Current is null && _upperTracks.TrueForAll(static track => track.Current is null)))
            return;

        player.Advance(seconds * Speed);
        for (int i = 0; i < _upperTracks.Count; i++)
            _upperTracks[i].Advance(seconds * Speed);

        RestParts();
        player.Pose(_poses, _rig!.Size.Y);
        foreach (ClipPlayer track in _upperTracks)
            track.Pose(_poses, _rig.Size.Y);
        PoseChanged();
    }

    protected override void OnEnabled()
    {
        GameLoop.Current.Motion.Add(MotionOrder.Clips, StepClips);
        if (StartClip.Length > 0 && Playing is null)
            Play(StartClip, loops: true);
    }

    protected override void OnDisabled() => GameLoop.Current.Motion.Remove(StepClips);

    private void StepClips(float seconds, float realSeconds) => Advance(seconds);

    private ClipPlayer MakePlayer(Rig rig) => new(rig.Clips) { Marked = (run, mark) => Marked?.Invoke(run, mark) };

    private ClipPlayer? PlayerOf(int track)
    {
        if (Player is null || track == 0)
            return Player;

        while (_upperTracks.Count < track)
            _upperTracks.Add(MakePlayer(_rig!));
        return _upperTracks[track - 1];
    }

    private void Bind(Rig rig)
    {
        int count = rig.Clips.Parts.Count;
        _player = MakePlayer(rig);
        _poses = new PartPose[count];
        _places = new Matrix3x2[count];
        _sprites = new Sprite?[count];
        _tints = new Tint[count];
        RestParts();
        SetSkin(Skin.Length > 0 ? Skin : StartSkin);
    }

    private void RestParts()
    {
        Array.Fill(_poses, PartPose.Rest);
        for (int i = 1; i < _poses.Length; i++)
        {
            if (_rig!.Parts[i - 1].Hidden)
                _poses[i].Shown = 0;
        }
    }

    private void PoseChanged()
    {
        _posed = false;
        ShapeChanged();
    }

    protected override void BuildShape(DrawShape shape)
    {
        if (Player is null || _rig is null)
            return;

        Matrix3x2[] places = Places();
        for (int i = 1; i < places.Length; i++)
        {
            PartPose pose = _poses[i];
            if (pose.Shown < 0.5f || _sprites[i] is not { } sprite)
                continue;

            Tint tint = _tints[i];
            float alpha = tint.A * pose.Alpha;
            shape.AddSprite(sprite, FrameOf(sprite), places[i], tint.WithAlpha(alpha));
            if (pose.Glow > 0)
                shape.AddSprite(sprite, FrameOf(sprite), places[i], tint.WithAlpha(alpha * pose.Glow), additive: true);
        }
    }

    protected override void OnRectChanged() => PoseChanged();

    /// <summary>The picture's rectangle in the figure's own frame, whose origin is its middle.</summary>
    private static Rect FrameOf(Sprite sprite) => new(-sprite.Size.X / 2, -sprite.Size.Y / 2, sprite.Size.X, sprite.Size.Y);

    /// <summary>Returns each part's transform from its own frame to the space of the scene object.</summary>
    private Matrix3x2[] Places()
    {
        if (_posed && _shownSize == Rect.Size)
            return _places;

        _posed = true;
        _shownSize = Rect.Size;
        _places[0] = PlaceOfFigure();
        for (int i = 1; i < _places.Length; i++)
        {
            RigPart part = _rig!.Parts[i - 1];
            int parent = part.Of is null ? 0 : _rig.IndexOf(part.Of);
            _places[i] = PlaceOfPart(part, _poses[i], PivotOf(i)) * _places[parent];
        }

        return _places;
    }

    /// <summary>Fits the figure's frame into the rectangle and poses it as a whole, about its foot.</summary>
    private Matrix3x2 PlaceOfFigure()
    {
        Rect area = Rect.Rect;
        Vector2 frame = FrameSize();
        float fit = MathF.Min(area.Width / frame.X, area.Height / frame.Y);
        PartPose pose = _poses[0];
        var foot = new Vector2(0, -frame.Y / 2);
        float unit = frame.Y / MathF.Max(_rig!.Size.Y, 1e-4f);
        return Matrix3x2.CreateScale(pose.ScaleX, pose.ScaleY, foot)
            * Matrix3x2.CreateRotation(pose.Angle * MathF.PI / 180)
            * Matrix3x2.CreateTranslation(pose.X * unit, pose.Y * unit)
            * Matrix3x2.CreateScale(fit)
            * Matrix3x2.CreateTranslation(area.Center);
    }

    private Matrix3x2 PlaceOfPart(RigPart part, in PartPose pose, Vector2 pivot)
    {
        float unit = FrameSize().Y / MathF.Max(_rig!.Size.Y, 1e-4f);
        var size = new Vector2(pose.ScaleX * (part.Flipped ? -part.Scale : part.Scale), pose.ScaleY * part.Scale);
        return Matrix3x2.CreateScale(size, pivot)
            * Matrix3x2.CreateRotation((pose.Angle + part.Angle) * MathF.PI / 180, pivot)
            * Matrix3x2.CreateTranslation((part.At + new Vector2(pose.X, pose.Y)) * unit);
    }

    private Vector2 PivotOf(int index)
    {
        if (index == 0 || _sprites[index] is not { } sprite)
            return default;

        Vector2 pivot = _rig!.Parts[index - 1].Pivot ?? sprite.Pivot;
        return (pivot - new Vector2(0.5f)) * sprite.Size;
    }

    /// <summary>Returns the size of the frame that all sprites of the figure share, taken from the first sprite found.</summary>
    private Vector2 FrameSize()
    {
        foreach (Sprite? sprite in _sprites)
        {
            if (sprite is not null)
                return sprite.Size;
        }

        return Vector2.One;
    }
}
