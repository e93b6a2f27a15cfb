/*
 * Splits the enabled rows of the tutorial table by whether they name a prefab. Rows without one
 * become flow steps, made by the static CreateFlowSteps from a map of factories. Rows with one
 * become setup components on the catalog's own scene object, made by CreateSequenceSteps through
 * CreateSetup. Such a setup receives the ready-made lesson step, the step template or both,
 * depending on what bears the row's prefab name. The internal fields must be filled before
 * CreateSequenceSteps runs.
 */
using System.Collections.Frozen;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Components;
using Tilewind.Meta.Tutorials.Base;
using Tilewind.Meta.Tutorials.Lessons;
using Tilewind.Meta.Tutorials.LevelSteps;
using Tilewind.Meta.Tutorials.MapSteps;

namespace Tilewind.Meta.Tutorials;

/// <summary>Holds the step objects of the tutorial object, and turns the rows of the tutorial table into steps.</summary>
/// <remarks>A row that names an unknown type or step is logged and skipped.</remarks>
public sealed class TutorialStepCatalog : QzvComponent
{
    /// <summary>
    /// The keys are bare class names, so renaming one of these classes also changes the text that
    /// the Type column of the table must hold.
    /// </summary>
    private static readonly FrozenDictionary<string, Type> s_tutorialStepSetupTypeByName = new[]
    {
        typeof(BasketIntroSetup), typeof(BoostersIntroSetup), typeof(ButlersGiftIntroSetup), typeof(GetUsernameSetup),
        typeof(Match3TutorialSetup), typeof(ReplayIntroSetup), typeof(SettingsIntroSetup), typeof(SocialHudButtonIntroSetup),
        typeof(MetagameIntroSetup),
    }.ToFrozenDictionary(static type => type.Name);

    /// <summary>
    /// Factories are kept instead of objects, so that each matching row gets a step of its own.
    /// </summary>
    private static readonly FrozenDictionary<string, Func<FlowTutorialStep>> s_flowTutorialStepByName =
        new Dictionary<string, Func<FlowTutorialStep>>
        {
            [nameof(CollectionIntro)] = static () => new CollectionIntro(),
        }.ToFrozenDictionary();

    /// <summary>The parent of the copies of step templates.</summary>
    [Authored]
    internal Transform _stepRoot = null!;

    /// <summary>Its children are ready-made steps, which are played without a copy.</summary>
    [Authored]
    internal Transform _match3StepsRoot = null!;

    [Authored]
    internal List<BaseStep> _tutorialStepPrefabs = [];

    /// <summary>
    /// The steps keep the order of the rows, whereas CreateSequenceSteps sorts by Order.
    /// </summary>
    public static List<FlowTutorialStep> CreateFlowSteps(IContext context, IEnumerable<TutorialConfig> rows)
    {
        List<FlowTutorialStep> steps = [];
        foreach (TutorialConfig row in rows.Where(static row => row.Enabled && string.IsNullOrEmpty(row.Prefab)))
        {
            if (!s_flowTutorialStepByName.TryGetValue(row.Type ?? "", out Func<FlowTutorialStep>? create))
            {
                QzvDebug.LogError(LogCat.Tutorial, $"Couldn't find tutorial flow step of type: {row.Type}");
                continue;
            }

            FlowTutorialStep step = create();
            step.Init(context, row);
            steps.Add(step);
        }

        return steps;
    }

    /// <summary>Returns the setups of the enabled rows that name a step, in playing order.</summary>
    public List<BaseTutorialStepSetup> CreateSequenceSteps(IContext context, IEnumerable<TutorialConfig> rows)
    {
        // Add returns false for a name already seen, so children A, B, A log A once. The repeated
        // step is only reported and stays in place.
        HashSet<string> names = [];
        foreach (Transform step in _match3StepsRoot.Children.Where(step => !names.Add(step.SceneObject.Name)))
            QzvDebug.LogError(LogCat.Tutorial, $"Repeated tutorial step name: {step.SceneObject.Name}");

        // OfType drops the nulls of rows that CreateSetup rejected. OrderBy is stable, so setups
        // of equal Order keep the order of their rows.
        return
        [
            .. rows.Where(static row => row.Enabled && !string.IsNullOrEmpty(row.Prefab))
                .Select(row => CreateSetup(context, row))
                .OfType<BaseTutorialStepSetup>()
                .OrderBy(static setup => setup.Order),
        ];
    }

    private BaseTutorialStepSetup? CreateSetup(IContext context, TutorialConfig row)
    {
        if (!s_tutorialStepSetupTypeByName.TryGetValue(row.Type ?? "", out Type? type))
        {
            QzvDebug.LogError(LogCat.Tutorial, $"Couldn't find tutorial step setup of type: {row.Type}");
            return null;
        }

        BaseStep? readyMade = _match3StepsRoot.Find(row.Prefab!)?.SceneObject.Get<BaseStep>();
        // When several templates share the name, the last one in the list wins.
        BaseStep? template = _tutorialStepPrefabs.FindLast(step => step.Name == row.Prefab);
        if (readyMade is null && template is null)
        {
            QzvDebug.LogError(LogCat.Tutorial, $"Couldn't find tutorial step setup prefab with name: {row.Prefab}");
            return null;
        }

        var setup = (BaseTutorialStepSetup)SceneObject.Add(type);
        (setup._alreadyInstantiatedStep, setup._stepPrefab, setup._specialRoot) = (readyMade, template, _stepRoot);
        setup.Init(context, row);
        return setup;
    }
}
