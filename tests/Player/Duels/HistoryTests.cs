/*
 * Checks two things that a player sees of his past duels: how long ago one was, and what the
 * opponent looks like. Each test starts its own windowless game at a fixed time, so the ages don't
 * depend on the real clock.
 */
using Viruzurive.Core.Device;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Duels.Heroes;
using Viruzurive.Player.Duels.History;
using Viruzurive.Player.Duels.Opponents;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Commands;
using Viruzurive.Player.Heroes.Equipment;

namespace Viruzurive.Tests.Player.Duels;

public sealed class HistoryTests
{
    [Fact]
    public void An_age_is_told_in_its_largest_unit()
    {
        const int now = 1_767_290_400,
            hour = 3600,
            day = 24 * hour;
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, now);
        PvpHistoryDateStringFactory ages = new(game.clock, game.Get<IInterpreter>());
        // The ages stand in pairs on both sides of each limit, and the units are rounded down. A
        // month counts 30 days and a year 360, so a second less than 30 days is 4 weeks. An age
        // below zero, from a clock that runs ahead, is "just now".
        int[] seconds = [-5, 59, 60, hour - 1, hour, day - 1, day, 7 * day - 1, 7 * day, 30 * day - 1, 30 * day, 360 * day - 1, 360 * day];
        Assert.Equal(
            "just now, just now, 1 min ago, 59 min ago, 1 h ago, 23 h ago, 1 d ago, 6 d ago, 1 wk ago, 4 wk ago, 1 mth ago, 11 mth ago, 1 yr ago",
            string.Join(", ", seconds.Select(age => ages.CreateFrom(now - age)))
        );
    }

    [Fact]
    public void An_opponent_looks_like_the_hero_whom_everybody_knows()
    {
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, 1_767_290_400);
        IHero wren = game.Get<IHeroesRepository>().GetHeroBy("WREN")!;
        PvpOpponentHeroesFactory opponents = new(
            game.Get<IHeroCommandsRepository>(),
            game.Get<IConfigsRepository>().GetConfig<IHeroLevelsConfig>("")!,
            new PvpHeroInventoriesContainerFactory(game.Get<IInventoriesContainer>())
        );
        Assert.Equal("wren", opponents.CreateHero("WREN:PVP", null, wren).character);
    }
}
