using System.Numerics;
using Engine.Drawing;
using Engine.Loop;
using Engine.Motion;
using Engine.Scene;
using Engine.Ui;
using Engine.Values;

namespace Engine.Clips;

/// <summary>Shows a figure and plays its clips. The figure fits into the rectangle and keeps its shape.</summary>
public partial class SkeletonView : UiGraphic
{
    [Authored]
    private Rig? _rig;

    private ClipPlayer? _player;
    private PartPose[] _poses = [];
    private Matrix3x2[] _places = [];
    private Sprite?[] _sprites = [];
    private Tint[] _tints = [];
    private bool _posed;

    public Rig? Rig
    {
        get => _rig;
        set
        {
            if (ReferenceEquals(_rig, value))
                return;

            _rig = value;
            _player = null;
            ShapeChanged();
        }
    }

    /// <summary>What the figure wears until it is dressed.</summary>
    [field: Authored]
    public string StartSkin { get; set; } = "";

    /// <summary>Looped as soon as the figure is shown; empty for none.</summary>
    [field: Authored]
    public string StartClip { get; set; } = "";

    public string Skin { get; private set; } = "";

    /// <summary>How fast the clips run; 0 holds them.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Hears the marks of every clip.</summary>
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

    /// <summary>True when the figure's file has that clip; any other name plays a stock motion.</summary>
    public bool HasClip(string name) => _rig?.Clips.IsAuthored(name) ?? false;

    public float LengthOf(string clip) => _rig?.Clips.Find(clip)?.Clip.Seconds ?? 0;

    /// <summary>Plays a clip in place of whatever plays or waits.</summary>
    public ClipRun? Play(string clip, bool loops = false) => Player?.Play(clip, loops);

    /// <summary>Plays a clip after those that wait, or a time after the last one began.</summary>
    public ClipRun? Queue(string clip, bool loops = false, float delay = 0) => Player?.Queue(clip, loops, delay);

    /// <summary>Ends all clips; the figure keeps its pose.</summary>
    public void ClearClips() => Player?.Clear();

    public void ShowAtRest()
    {
        if (Player is null)
            return;

        RestParts();
        PoseChanged();
    }

    public bool HasSkin(string name) => _rig?.FindSkin(name) is not null;

    /// <summary>Dresses the figure; an unknown or empty name gives back its own pictures.</summary>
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

    /// <summary>Where a part's turning point is now, in the world; other objects can follow it.</summary>
    public Vector3 PositionOf(string part)
    {
        int index = _rig?.IndexOf(part) ?? -1;
        if (index < 0 || Player is null)
            return Transform.Position;

        Vector2 pivot = Vector2.Transform(PivotOf(index), Places()[index]);
        return Transform.ToWorld(new Vector3(pivot, 0));
    }

    /// <summary>Goes on by a time at once instead of with the next frame.</summary>
    public void Advance(float seconds)
    {
        if (Player is not { Current: not null } player)
            return;

        player.Advance(seconds * Speed);
        RestParts();
        player.Pose(_poses, _rig!.Size.Y);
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

    private void Bind(Rig rig)
    {
        int count = rig.Clips.Parts.Count;
        _player = new ClipPlayer(rig.Clips) { Marked = (run, mark) => Marked?.Invoke(run, mark) };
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
}
