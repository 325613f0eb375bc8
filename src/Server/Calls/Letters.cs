using Viruzurive.Core.Device;
using Viruzurive.Player.Duels.Opponents;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Online;
using Viruzurive.Server.Towns;

namespace Viruzurive.Server.Calls;

/// <summary>
/// Describes other towns to the player's game. Names and heroes are created when they are needed, in the current language.
/// </summary>
public sealed class Letters(OtherTowns towns, Rivals rivals, IHeroLevelsConfig levelsConfig, IInterpreter interpreter)
{
    /// <param name="otherwise">The status to send when there is no duel.</param>
    public string Write(OpenDuel? duel, int otherwise = PvpOpponentsSearchResponseParser.Nobody) =>
        ServerText.Write(
            duel is null
                ? new PvpOpponentsSearchResponseParser.OpponentRecord(otherwise, "", "", "", 0, 0)
                : new PvpOpponentsSearchResponseParser.OpponentRecord(
                    PvpOpponentsSearchResponseParser.Found,
                    duel.id,
                    BonusOf(duel.town, duel.bonus),
                    NameOf(duel.town, withMayor: true),
                    duel.vp,
                    duel.lp,
                    HeroesOf(duel.town, duel.strength)
                )
        );

    public string HeroesOf(int town, int strength) =>
        ServerText.Write(rivals.MakeTeam(towns.all[town].heroesIds, strength, town).Select(rival => rival.ToRecord(levelsConfig)));

    /// <returns>The gate's bonus as JSON; empty for a gate without one.</returns>
    public string BonusOf(int town, int level) =>
        level == 0 ? "" : ServerText.Write(new PvpOpponentDefendersBonusParser.BonusRecord(towns.all[town].bonus, level));

    /// <returns>The town's name; empty for the town whose mayor hasn't found one yet.</returns>
    public string ShortNameOf(int town) =>
        towns.all[town].id == TownsConfigLoader.Nameless ? "" : interpreter.Translate(towns.all[town].nameKey);

    /// <param name="withMayor">Whether the mayor's words follow on a line of their own.</param>
    public string NameOf(int town, bool withMayor)
    {
        string name = ShortNameOf(town);
        if (withMayor && name.Length > 0)
            name += $"<br>{interpreter.Translate(towns.all[town].mayorKey)}";
        return ServerText.Write(new PvpOpponentNameBuilder.NameRecord(name, town + 1));
    }
}
