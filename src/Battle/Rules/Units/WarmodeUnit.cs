using Viruzurive.Battle.Ai;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Teams;

namespace Viruzurive.Battle.Rules.Units;

/// <summary>A hero or titan on the field, in every kind of battle.</summary>
public sealed class WarmodeUnit(string name, Team team, StatFactory statFactory) : Unit(name, team, statFactory)
{
    /// <summary>The ending of the id of a hero whom the computer leads for another player.</summary>
    public const string OtherPlayersHero = ":PVP";
    private const string OtherPlayersLiveHero = ":MULT";

    protected override void CompleteInit(HeroPropertiesSrc src)
    {
        foreach (string command in (ReadOnlySpan<string>)[src.command1, src.command2, src.command3])
            if (GameService.SpellManager.GetById(command) is { } spell)
                spells.Add(spell);
        aiNode = ChooseBehaviour(src);
    }

    private AiNode? ChooseBehaviour(HeroPropertiesSrc src)
    {
        if (name.EndsWith(OtherPlayersHero, StringComparison.Ordinal))
            return GameService.AiSchemesManager.CreateScheme(src.pvpAiScheme, src.pvpAiVar);
        if (name.EndsWith(OtherPlayersLiveHero, StringComparison.Ordinal))
            return CurrentBattle.injection.GetAiNode();
        if (team.isPlayers && CurrentBattle.injection.isWarmode)
            return null;
        // Heroes have no behaviour of their own. One that the computer leads uses the behaviour made for other players' heroes.
        return isBot && src.aiScheme.Length == 0
            ? GameService.AiSchemesManager.CreateScheme(src.pvpAiScheme, src.pvpAiVar)
            : GameService.AiSchemesManager.CreateScheme(src.aiScheme, src.aiVar);
    }
}
