/*
 * Runs a DataLoader as a routine in a World, with small operations that finish, fail, throw or
 * wait for ever. Run starts the loader and steps the world through 20 frames. The operations, the
 * loader's last action and the handler of OnDataLoaded write into the same list heard, so its
 * order is the order of the loading. Tests that cause an error also take it from LoggedErrors and
 * check its text.
 */
using Viruzurive.Engine.Frames;
using Viruzurive.Tests.Engine;

namespace Viruzurive.Tests.Core.Loading;

public sealed class DataLoaderTests : IDisposable
{
    private readonly World world = new();
    private readonly List<string> heard = [];

    public void Dispose() => world.Dispose();

    [Fact]
    public void Operations_run_in_order_and_a_failure_is_told_while_the_list_goes_on()
    {
        // "two" fails and then never ends by itself, so "three" can run only if the loader drops a
        // failed operation. The failure is told at once, and "loaded True" still comes at the end
        // of the list.
        Run(new Step("one", heard), new Step("two", heard) { Fails = true }, new Step("three", heard));
        Assert.Equal(["one", "two", "loaded False", "three", "loaded True", "started"], heard);
    }

    [Fact]
    public void An_error_in_an_operation_counts_as_its_failure()
    {
        Run(new Step("one", heard) { Throws = true }, new Step("two", heard));
        Assert.Equal(["one", "loaded False", "two", "loaded True", "started"], heard);
        Assert.Contains("[Step] failed", Assert.Single(LoggedErrors.Take()));
    }

    [Fact]
    public void An_error_in_an_answer_fails_the_operation_that_would_wait_for_it()
    {
        // The error arises in a posted answer, outside the routine of the operation, which goes on
        // waiting. The loader has to link the two and end the operation as failed, or "two" would
        // never run.
        Run(
            new Step("one", heard) { Asks = () => world.answers.Post(() => throw new InvalidOperationException("no such hero")) },
            new Step("two", heard)
        );
        Assert.Equal(["one", "loaded False", "two", "loaded True", "started"], heard);
        Assert.Contains("an answer failed", Assert.Single(LoggedErrors.Take()));
    }

    /// <summary>Otherwise it would put what it loads into the game that begins anew.</summary>
    [Fact]
    public void An_abandoned_load_ends_amid_its_operation()
    {
        StarterRuns runs = new(new SceneObject("runner").Add<Probe>(), static (_, _) => { });
        runs.Start(new Starter([new Step("one", heard), new Step("two", heard)], heard));
        world.Step(.02f);
        // Only one frame has run, so not even the first name is written. Twenty more would be
        // enough for both steps and "started" if the load still went on.
        runs.Abandon();
        for (int frame = 0; frame < 20; frame++)
            world.Step(.02f);
        Assert.Empty(heard);
    }

    private void Run(params ILoadingOperation[] operations)
    {
        Starter starter = new(operations, heard);
        starter.OnDataLoaded += success => heard.Add($"loaded {success}");
        new SceneObject("runner").Add<Probe>().StartRoutine(starter.LoadData());
        Assert.Empty(heard); // the list is built only after a frame
        for (int frame = 0; frame < 20; frame++)
            world.Step(.02f);
    }

    private sealed class Starter(ILoadingOperation[] operations, List<string> heard) : DataLoader(new GameServicesProvider(), 1)
    {
        protected override IEnumerable<ILoadingOperation> GetDataLoadingOperations(
            IGameServicesProvider servicesProvider,
            float progressFactor
        ) => operations;

        protected override void DoPostLoadDataActions(IGameServicesProvider provider) => heard.Add("started");
    }

    private sealed class Step(string name, List<string> heard) : ILoadingOperation
    {
        public event Action? OnFailed;

        public bool Fails { get; init; }
        public bool Throws { get; init; }

        /// <summary>Called when the task has a question. The task then waits, for ever if nobody stops it.</summary>
        public Action? Asks { get; init; }

        /// <summary>
        /// Waits a frame, writes its name and then takes the outcome it was given. After a failure
        /// or a question it yields for ever and relies on the loader to stop it.
        /// </summary>
        public IEnumerator Perform()
        {
            yield return null;
            heard.Add(name);
            if (Fails)
                OnFailed?.Invoke();
            if (Throws)
                throw new InvalidOperationException("no such hero");
            Asks?.Invoke();
            while (Fails || Asks is not null)
                yield return null;
        }
    }
}
