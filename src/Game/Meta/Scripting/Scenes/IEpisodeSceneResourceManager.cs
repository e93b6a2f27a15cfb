using Engine.Particles;

namespace Tilewind.Meta.Scripting.Scenes;

/// <summary>The particle effects and materials of the episode scenes. All are null until they are loaded.</summary>
public interface IEpisodeSceneResourceManager
{
    /// <summary>Takes an inactive costume-change effect from its pool.</summary>
    ParticleEffect? GarbFx_change { get; }

    /// <summary>Takes an inactive falling-stars effect from its pool.</summary>
    ParticleEffect? ObjAppear_Fx { get; }

    DrawEffect? SceneTaskIntro { get; }

    DrawEffect? SceneTaskOutro { get; }

    void ReturnIntroFx(ParticleEffect? fx);

    void ReturnFallingStarsFx(ParticleEffect? fx);
}
