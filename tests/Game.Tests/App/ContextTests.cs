/*
 * Checks how contexts register, find, initialise and release services. Each test queues services
 * with AddServiceToRegister, makes them available by registering the context, and then looks them
 * up by type and optional tag. The nested Service writes its lifecycle calls into the shared list
 * _calls, so the tests can compare both their number and their order.
 */
using Tilewind.App.Contexts;

namespace Tilewind.Tests.App;

public class ContextTests
{
    private readonly List<string> _calls = [];

    [Fact]
    public void A_service_is_found_only_by_the_type_and_tag_it_was_registered_under()
    {
        var global = new IncrementalContext();
        var service = new Service(_calls, "a");
        global.AddServiceToRegister<IService>(service);
        global.RegisterContext();
        var child = new EngineContext();
        child.AddServiceToRegister<IService>(new Service(_calls, "b"), "own");
        child.RegisterContext(global);

        // The child has its own IService only under the tag "own", so the untagged lookup goes on
        // to the parent.
        Assert.Same(service, child.Resolve<IService>());
        Assert.NotSame(service, child.Resolve<IService>("own"));
        // The object is a Service but was registered as IService, and a lookup by the concrete
        // class does not find it.
        Assert.Null(child.Resolve<Service>(allowNull: true));
        Assert.Equal("Can't find resolver by Service with tag x", Failure(() => child.Resolve<Service>("x")));
    }

    [Fact]
    public void An_instance_is_initialised_once_over_all_increments_and_released_for_each_key()
    {
        var context = new IncrementalContext();
        var service = new Service(_calls, "a");
        context.AddServiceToRegister<IService>(service);
        // The type argument is inferred as Service, which makes a second key for the same
        // instance.
        context.AddServiceToRegister(service);
        context.RegisterContext();
        context.AddServiceToRegister<object>(service, "again");
        context.RegisterContext();
        // Three keys over two registrations still give one initialisation, because the instance is
        // the same.
        Assert.Equal(["init a"], _calls);

        _calls.Clear();
        context.Releaser.ReleaseContext();

        // Release goes by key and not by instance: IService, Service and the tagged object make
        // three calls, so ReleaseByContext has to bear repetition.
        Assert.Equal(["release a", "release a", "release a"], _calls);
        Assert.Null(context.Resolve<IService>(allowNull: true));
    }

    [Fact]
    public void A_factory_builds_and_initialises_a_new_object_at_each_lookup()
    {
        var context = new Factories(_calls);
        context.RegisterContext(null);

        IService first = context.Resolve<IService, string>("one");
        IService second = context.Resolve<IService, string>("two");

        Assert.NotSame(first, second);
        Assert.Equal(["init one", "init two"], _calls);
        // A factory that takes an argument can't serve a lookup without one and throws instead of
        // returning null.
        Assert.Equal("TypeResolver1 resolver doesn't handle this method", Failure(() => context.Resolve<IService>()));
    }

    [Fact]
    public void A_reused_context_resets_its_services_and_lets_the_parent_win()
    {
        var parent = new IncrementalContext();
        var shared = new Service(_calls, "parent");
        parent.AddServiceToRegister<IService>(shared);
        parent.RegisterContext();
        // Drops the parent's own "init parent", so that the list holds only what the override
        // causes.
        _calls.Clear();
        var level = new EngineContext(copyResolvers: true);
        level.AddServiceToRegister<IService>(new Service(_calls, "level"));

        level.RegisterContextOverride(parent);

        Assert.Same(shared, level.Resolve<IService>());
        // The level's service is released and reset before it is initialised, even though the
        // parent's service answers the lookup.
        Assert.Equal(["release level", "reset level", "init level"], _calls);
    }

    private static string Failure(Action call) => Assert.Throws<InvalidOperationException>(call).Message;

    private interface IService;

    private sealed class Service(List<string> calls, string name) : IService, IContextInitializable, IContextReleasable
    {
        public void InitializeByContext(IContext context) => calls.Add("init " + name);

        public void ResetDefaults() => calls.Add("reset " + name);

        public void ReleaseByContext(IContext context) => calls.Add("release " + name);
    }

    private sealed class Factories(List<string> calls) : EngineContext
    {
        protected override void OnRegisterContext()
        {
            base.OnRegisterContext();
            // The factory is registered in this hook, which runs as part of RegisterContext;
            // resolving before that would find nothing.
            RegisterType<IService, string>(name => new Service(calls, name!));
        }
    }
}
