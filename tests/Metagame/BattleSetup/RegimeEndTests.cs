/*
 * Runs a BattleRegimeEndController twice against a window provider that answers at once with null,
 * and counts how often the model pays and how often the waiting callback goes on.
 */
using Viruzurive.Metagame.BattleSetup.RegimeEnd;

namespace Viruzurive.Tests.Metagame.BattleSetup;

public sealed class RegimeEndTests
{
    [Theory]
    [InlineData(3, 1)]
    [InlineData(-1, 0)]
    public void Without_a_window_the_player_is_paid_and_whoever_waits_goes_on(int reached, int payments)
    {
        Run run = new(reached);
        BattleRegimeEndController end = new(run, new NoWindow(), null!, null!, null!);
        int wentOn = 0;
        // With 3 reached, both counts stand at 1 after the first visit and at 2 after the second;
        // with -1 nothing is paid, yet the callback still runs on each visit.
        for (int visit = 1; visit <= 2; visit++)
        {
            end.Activate(() => wentOn++);
            Assert.Equal((visit, visit * payments), (wentOn, run.paid));
        }
    }

    private sealed class NoWindow : IBattleRegimeEndViewProvider
    {
        public void RequestViewInstance(Action<IBattleRegimeEndView?> response) => response(null);
    }

    private sealed class Run(int reached) : IBattleRegimeEndModel
    {
        public event Action? OnRewardsApplied;

        public int paid { get; private set; }
        public int achievedLevelNo => reached;
        public string headerLocalizationKey => "";
        public string reachedLocalizationKey => "";
        public bool isBestResult => false;
        public bool showEndRegimeMessage => false;
        public bool isRewardReady => true;
        public string endRegimeMessage => "";

        public void ShowRewards()
        {
            // Counted before the event is raised, so a listener already finds the payment in paid.
            paid++;
            OnRewardsApplied?.Invoke();
        }
    }
}
