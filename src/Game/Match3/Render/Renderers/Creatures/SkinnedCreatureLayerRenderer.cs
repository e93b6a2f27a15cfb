namespace Tilewind.Match3.Render.Renderers.Creatures;

/// <summary>A small creature that comes in several skins, each with an idle clip of its own.</summary>
public abstract class SkinnedCreatureLayerRenderer : CreatureLayerRenderer
{
    [Authored]
    internal string[] _idleAnimNames = [];

    [Authored]
    internal string[] _skinNames = [];

    private int _currentSkinIndex;

    public int CurrentSkinIndex
    {
        get => _currentSkinIndex;
        set
        {
            _currentSkinIndex = value;
            RefreshSkin();
        }
    }

    protected override string IdleAnimation => Pick(_idleAnimNames);

    /// <summary>The idle clip follows when the skin is known.</summary>
    public override void OnSpawn()
    {
        UnHide();
        if (_spawnAnimName.Length > 0)
            _skeleton?.Play(_spawnAnimName);
    }

    public void RefreshSkin() => _skeleton?.SetSkin(Pick(_skinNames));

    /// <summary>Starts the idle clip of the skin, or lets it follow the spawn clip.</summary>
    public void RefreshSkinRelatedAnim()
    {
        if (IdleAnimation.Length == 0)
            return;

        if (_spawnAnimName.Length == 0)
            _skeleton?.Play(IdleAnimation, loops: true);
        else
            _skeleton?.Queue(IdleAnimation, loops: true);
    }

    public override void PlayPreview()
    {
        RefreshSkin();
        base.PlayPreview();
        if (_previewAnimName.Length == 0)
            _skeleton?.Play(IdleAnimation, loops: true);
    }

    public override void PlayVisitorPreview()
    {
        CurrentSkinIndex = 0;
        base.PlayVisitorPreview();
    }

    private string Pick(string[] names) => names.Length == 0 ? "" : names[Math.Clamp(_currentSkinIndex, 0, names.Length - 1)];
}
