using Viruzurive.Metagame.Arenas.Hall;
using Viruzurive.Metagame.Arenas.Ladders;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Numbers;

namespace Viruzurive.Game.Start.Windowless;

/// <summary>A run against wave after wave without a window. A new visit goes on where the last one ended.</summary>
public sealed class WindowlessLadder
{
    private readonly WindowlessGame game;
    private readonly IArenaEventAccessProvider provider;

    public WindowlessLadder(WindowlessGame game, ArenaMode mode, string eventId)
    {
        this.game = game;
        provider = game.Get<IArenaModeEventsRepository>().GetEventForMode(mode, eventId)!;
        storage = game.Get<IArenaModeStorage>(mode.ToString());
        floor = game.Get<LadderModel>(mode.ToString());
        provider.closestEvent!.Start(null);
        game.EndFrame();
    }

    /// <summary>The next enemies, and the heroes who may fight them.</summary>
    public LadderModel floor { get; }
    public IArenaModeStorage storage { get; }
    public bool isOver => storage.GetJustFinished(provider.id);

    /// <summary>Has bots fight the next wave.</summary>
    /// <param name="team">The heroes who fight. Only used before the first wave.</param>
    public WindowlessBattle Fight(IEnumerable<string> team)
    {
        floor.SetEvent(provider.closestEvent!);
        if (!floor.isAttackTeamAlreadyPicked)
        {
            foreach (string hero in floor.GetAttackTeam().ToArray())
                floor.RemoveHeroFromAttackTeam(hero);
            foreach (string hero in team)
                floor.TryAddHeroToAttackTeam(hero);
        }
        floor.StartBattle();
        return game.choices.battle!;
    }

    /// <summary>Takes the prizes of the run, which ends it.</summary>
    public void TakePrizes()
    {
        ArenaModeEndModel.Of(provider, game.services).ShowRewards();
        game.EndFrame();
    }
}
