/*
 * Drives the real Tutorial with small hand-worked doubles. The test class is itself the tutorial's
 * storage, a Moment stands for the event that starts a scenario, and a Step notes when it is run.
 * Make puts each new Moment and Step into a dictionary while it builds a scenario, and Do looks
 * them up there, so a scenario has to be added before a script names its parts. The tests then
 * compare the order of the steps that ran with the one expected, or look at what was stored.
 */
using Viruzurive.Metagame.Lessons;
using Viruzurive.PlayerView.Analytics;

namespace Viruzurive.Tests.Metagame.Lessons;

public sealed class LessonsTests : ITutorialStorage
{
    private readonly List<string> done = [],
        seen = [];
    private readonly Dictionary<string, Moment> moments = [];
    private readonly Dictionary<string, Step> steps = [];
    private readonly Viruzurive.Metagame.Lessons.Tutorial tutorial;

    public LessonsTests() => tutorial = new(this);

    public event Action<string>? OnCompletedScenarioAdded;

    public string activeScenario { get; set; } = "";
    public string activeScenarioStep { get; set; } = "";
    public bool mainTutorialCompleted => false;

    // In the scripts, "soup:" is the moment for the lesson of that name, and "a" is what its first step asks for. The last step of "tea" is
    // done as soon as it is reached.
    [Theory]
    [InlineData("soup: on a b e tea: c", "a b e c d")]
    [InlineData("soup: tea: on a b e c", "a b e c d")]
    [InlineData("on tea: soup: c a", "c d a b")]
    [InlineData("on soup: >e a", "a e")]
    [InlineData("on soup: a <a b", "a b a")]
    [InlineData("on soup: a b e soup:", "a b e")]
    public void Lessons_wait_for_their_moment_and_for_each_other(string does, string runs)
    {
        Add("soup", "a", "b", "e");
        Add("tea", "c", "d!");
        foreach (string word in does.Split(' '))
            Do(word);
        Assert.Equal(runs, string.Join(' ', seen));
    }

    [Fact]
    public void A_lesson_goes_on_where_the_game_has_ended()
    {
        (activeScenario, activeScenarioStep) = ("soup", "b");
        // The saved place is set before the scenario is registered and the tutorial activated. So
        // "a" never runs, and the stored step can only become "c" through the tutorial.
        Add("soup", "a", "b", "c");
        Do("on");
        Do("b");
        Assert.Equal(["b", "c"], seen);
        Assert.Equal("c", activeScenarioStep);
    }

    [Fact]
    public void One_lesson_makes_another_needless_and_allows_a_third()
    {
        Add("soup", ["tea"], ["cake"], "a");
        Add("tea", "b");
        tutorial.RegisterPendingScenario(Make("cake", [], [], "c"));
        // The first "cake:" comes while the scenario is still pending and starts nothing.
        // Completing "a" ends soup, which marks tea as done and releases cake, so "tea:" runs no
        // step and the second "cake:" runs "c".
        foreach (string word in (string[])["on", "cake:", "soup:", "a", "tea:", "cake:"])
            Do(word);
        Assert.Equal(["a", "c"], seen);
        Assert.Contains("tea", done);
    }

    public bool ScenarioCompleted(string scenarioId) => done.Contains(scenarioId);

    void ITutorialStorage.SetScenarioCompleted(string scenarioId)
    {
        done.Add(scenarioId);
        // Raised after the id has been added, so a listener that asks ScenarioCompleted already
        // gets true.
        OnCompletedScenarioAdded?.Invoke(scenarioId);
    }

    void ITutorialStorage.ResetScenario(string scenarioId) => done.Remove(scenarioId);

    void ITutorialStorage.SetScenarioInPendingState(string scenarioId, bool pending) { }

    public bool IsScenarioInPendingState(string scenarioId) => true;

    /// <summary>
    /// Plays one word of a script: "on" activates, "soup:" raises a moment, "&gt;e" skips to a
    /// step, "&lt;a" goes back to one, and a bare word completes that step. A name that was never
    /// added throws from the dictionary.
    /// </summary>
    private void Do(string word)
    {
        if (word == "on")
            tutorial.Activate();
        else if (word[^1] == ':')
            moments[word[..^1]].Come();
        else if (word[0] == '>')
            tutorial.SkipToStep(word[1..]);
        else if (word[0] == '<')
            tutorial.RevertTo(word[1..]);
        else
            steps[word].Complete();
    }

    private void Add(string id, params string[] stepIds) => Add(id, [], [], stepIds);

    private void Add(string id, string[] rejects, string[] releases, params string[] stepIds) =>
        tutorial.RegisterScenario(Make(id, rejects, releases, stepIds));

    private TutorialScenario Make(string id, string[] rejects, string[] releases, params string[] stepIds)
    {
        TutorialScenario scenario = new(id, moments[id] = new(), repeatable: false, new DefaultAnalyticsTracker())
        {
            rejectedScenarios = rejects,
            pendingScenarios = releases,
        };
        // The mark "!" is cut from the key but stays in the step's name: "d!" is found as "d" and
        // completes itself when run.
        foreach (string step in stepIds)
            scenario.AddStep(steps[step.TrimEnd('!')] = new(step, seen), "");
        return scenario;
    }

    private sealed class Moment : ITutorialEvent
    {
        public event Action? OnRaised;

        public void Come() => OnRaised?.Invoke();

        public void Release() { }
    }

    private sealed class Step(string name, List<string> seen) : ITutorialScenarioStep
    {
        public event Action? OnCompleted;

        public string id => name.TrimEnd('!');
        public bool shouldBeSaved => true;

        public void Run()
        {
            // Noted before completing, because completing may run the next step at once and the
            // order in the list would be turned round.
            seen.Add(id);
            if (name != id)
                Complete();
        }

        public void Complete() => OnCompleted?.Invoke();

        public void Revert() { }

        public void Release() { }
    }
}
