using System.Reflection;
using System.Runtime;
using System.Runtime.CompilerServices;
using Engine.Devices;
using Engine.Loop;
using Engine.Storage;
using Tilewind.App;
using Tilewind.Backend;
using Tilewind.Formats.Tables;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Meta.Social.Chatting;
using AppContext = System.AppContext;

namespace Tilewind.Desktop;

/// <summary>Gets code ready on other cores before the main thread calls it.</summary>
/// <remarks>
/// Even a precompiled method has to be bound, and its types loaded, before its first call, and a modal that opens for the first
/// time calls hundreds of them. The runtime does that ahead for the methods that the previous run has left in a profile. The
/// start alone fills a profile, which holds 16,384 methods. So after the loading screen all of the game's own methods are
/// prepared unrecorded, and a second profile takes the generic and library code that play needs.
/// </remarks>
internal static class CodeWarmUp
{
    private const string PrecompiledSwitch = "Tilewind.IsPrecompiled";

    /// <summary>The first screen still loads code and pages in these frames, and would wait for the same locks.</summary>
    private const int FirstScreenFrames = 10;

    private const BindingFlags OwnMembers =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>Their static fields are lookup tables and patterns that take a frame's time to build.</summary>
    private static readonly Type[] s_slowToInitialize =
        [typeof(ChatTexts), typeof(TileStateExtensions), typeof(GoalTypeExtensions)];

    /// <summary>Without a writable data folder there is no profile, and the game only starts more slowly.</summary>
    public static void BeginStart()
    {
        try
        {
            ProfileOptimization.SetProfileRoot(Directory.CreateDirectory(GameFolders.Data).FullName);
            ProfileOptimization.StartProfile("start.profile");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // The game reports the folder when it first fails to save.
        }
    }

    public static async Task BeginPlayAfterLoadingAsync()
    {
        // The loading screen asks for unseen frames for as long as it is opaque.
        await Frames.Until(static () => Device.RunsUnseenFrames, Frames.BeyondScene);
        await Frames.Until(static () => !Device.RunsUnseenFrames, Frames.BeyondScene);
        await Frames.Skip(FirstScreenFrames, Frames.BeyondScene);
        await Task.Run(BeginPlay);
    }

    private static void BeginPlay()
    {
        ProfileOptimization.StartProfile(null);

        // A developer's build is not precompiled, and compiling all of it would take a minute.
        if (AppContext.TryGetSwitch(PrecompiledSwitch, out bool isPrecompiled) && isPrecompiled)
            PrepareOwnMethods();

        ProfileOptimization.StartProfile("play.profile");
        BackendWarmUp.PrepareRecords();
        foreach (Type type in s_slowToInitialize)
            RuntimeHelpers.RunClassConstructor(type.TypeHandle);
    }

    private static void PrepareOwnMethods()
    {
        Assembly[] assemblies = [typeof(GameLoop).Assembly, typeof(AppController).Assembly, typeof(TableFile).Assembly];
        foreach (Type type in assemblies.SelectMany(static assembly => assembly.GetTypes()))
        {
            if (type.ContainsGenericParameters || type.IsSubclassOf(typeof(Delegate)))
                continue;

            // Most of the generated code for tables and messages is never called, and would only take memory.
            if (type.Assembly != typeof(TableFile).Assembly)
                Prepare(type);

            // The precompiler misses the inherited methods of the configuration tables.
            if (type.BaseType is { IsConstructedGenericType: true } generic && assemblies.Contains(generic.Assembly))
                Prepare(generic);
        }
    }

    private static void Prepare(Type type)
    {
        RuntimeTypeHandle[] arguments = Array.ConvertAll(type.GenericTypeArguments, static argument => argument.TypeHandle);
        foreach (MethodBase method in type.GetMethods(OwnMembers).Concat<MethodBase>(type.GetConstructors(OwnMembers)))
        {
            if (method is { IsAbstract: false, ContainsGenericParameters: false })
                RuntimeHelpers.PrepareMethod(method.MethodHandle, arguments);
        }
    }
}
