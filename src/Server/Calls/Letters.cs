using System.Text.Encodings.Web;
using System.Text.Json;
using Viruzurive.Core.Device;
using Viruzurive.Player.Duels.Opponents;
using Viruzurive.Player.Heroes;
using Viruzurive.Server.Towns;

namespace Viruzurive.Server.Calls;

/// <summary>Describes other towns to the player's game. Names and heroes are made when they are asked for, in the language of the day.</summary>
public sealed class Letters(OtherTowns towns, Rivals rivals, IHeroLevelsConfig levelsConfig, IInterpreter interpreter)
{
    private static readonly JsonSerializerOptions format = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static string ToJson<T>(T record) => JsonSerializer.Serialize(record, format);

    /// <param name="otherwise">What it says when there is nobody.</param>
    public string Write(OpenDuel? duel, int otherwise = PvpOpponentsSearchResponseParser.Nobody) => ToJson(duel is null
        ? new PvpOpponentsSearchResponseParser.OpponentRecord(otherwise, "", "", "", 0, 0)
        : new PvpOpponentsSearchResponseParser.OpponentRecord(
            PvpOpponentsSearchResponseParser.Found, duel.id, BonusOf(duel.town, duel.bonus), NameOf(duel.town, withMayor: true), duel.vp, duel.lp, HeroesOf(duel.town, duel.strength)));

    public string HeroesOf(int town, int strength) => ToJson(rivals.MakeTeam(towns.all[town].heroesIds, strength, town).Select(rival => rival.ToRecord(levelsConfig)));

    /// <returns>Empty for a gate that has nothing.</returns>
    public string BonusOf(int town, int level) => level == 0 ? "" : ToJson(new PvpOpponentDefendersBonusParser.BonusRecord(towns.all[town].bonus, level));

    /// <param name="withMayor">With what he says, on a line of its own.</param>
    public string NameOf(int town, bool withMayor)
    {
        Town record = towns.all[town];
        string name = record.id == TownsConfigLoader.Nameless ? "" : interpreter.Translate(record.nameKey);
        if (withMayor && name.Length > 0) name += $"<br>{interpreter.Translate(record.mayorKey)}";
        return ToJson(new PvpOpponentNameBuilder.NameRecord(name, town + 1));
    }
}
