using Viruzurive.Game.Start.Configs;
using Viruzurive.PlayerView.Messages.Comics;

namespace Viruzurive.Tests.Game.Start;

/// <summary>Something fails on the way from a new player's first battle to his first one in the war.</summary>
public sealed class FailingStartTests
{
    // The story before the game may be missing; everything else has to be there.
    [Fact]
    public void Whatever_fails_on_the_way_ends_the_game_and_never_leaves_it_standing()
    {
        SampleStarters whole = Starters(),
            known = Starters();
        Assert.True(SeesAll(whole, isNew: true));
        Assert.Equal(["Tutorial", "Comics", "Common", "City+", "War", "Battle"], whole.Started);
        Assert.True(SeesAll(known, isNew: false));
        // Steps that all players go through are tried with a returning player, who reaches them sooner.
        int first = whole.Operations.Count - known.Operations.Count;
        Assert.Equal(whole.Operations.Skip(first), known.Operations);
        for (int i = 0; i < whole.Operations.Count; i++)
        {
            bool isNew = i < first,
                isNeeded =
                    whole.Operations[i] != nameof(ComicsConfigsLoadingOperation)
                    && i != whole.Operations.IndexOf(nameof(ComicsLoadingOperation));
            Assert.Equal(!isNeeded, SeesAll(Starters(failsAt: isNew ? i : i - first), isNew));
            IReadOnlyList<string> errors = LoggedErrors.Take();
            if (isNeeded)
                Assert.Contains(errors, line => line.StartsWith("GameRunner ~ the game ends: ", StringComparison.Ordinal));
        }
    }

    private static SampleStarters Starters(int? failsAt = null) =>
        new()
        {
            HasTutorial = true,
            LoadsBattles = true,
            FailsAt = failsAt,
        };

    /// <returns>False when the game ends on the way.</returns>
    private static bool SeesAll(SampleStarters starters, bool isNew)
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, starters, toCity: !isNew, before: preferences =>
        {
            preferences.SetInt("GLANG_SELECTED", 1);
            preferences.SetText("LGSSID", "00-00");
        });
        game.SkipLogos();
        return (!isNew || Reaches(GameRegime.Battle))
            && Reaches(GameRegime.CityBuilder, isNew ? () => game.Runner.EnterRegime(GameRegime.Comics) : null)
            && Reaches(GameRegime.Warmode, game.Runner.StartWarmodeRegime)
            && Reaches(GameRegime.Battle, () => game.Runner.StartBattleRegime(null!));

        bool Reaches(GameRegime regime, Action? ask = null)
        {
            ask?.Invoke();
            game.RunUntil(() =>
            {
                if (game.Stage.world.scenes.Find<ComicsView>() is { state: State.Opened } story)
                    story.hideButton.clicked!();
                return game.Stage.machine.isCloseAsked || game.Runner.currentRegime == regime && !game.Runner.isLoading;
            });
            return !game.Stage.machine.isCloseAsked;
        }
    }
}
