/*
 * Plays the online server for two processes with nothing but files in a shared folder. A player
 * who registers leaves his team in the waiting folder; two such files are moved into a folder
 * named after both players, and that folder is the battle. Commands are numbered files there,
 * written by one game and read by the other. There is no lock: files appear complete by renaming,
 * and both games work out the same pair, seed and order from the sorted names.
 */
using System.Globalization;
using System.Text.Json;
using Viruzurive.Metagame.Duels.Multiplayer;
using Viruzurive.Player.Duels.Opponents;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Online;
using Viruzurive.Server;

namespace Viruzurive.Tests.Metagame.Duels;

/// <summary>
/// A server for two games, each in a process of its own, that know the same folder: it puts them at one table and passes on what they do.
/// </summary>
/// <param name="seat">The number of this game's seat, which differs between the two games.</param>
internal sealed class TableCalls(string folder, IHeroesRepository heroes, int seat) : IServerCalls
{
    /// <summary>
    /// Seat 1 gives 00000001 followed by 24 zeros. The code relies on this form: 32 characters tell
    /// a player's file from others, no dash occurs in it, and the first eight digits are the seat.
    /// </summary>
    private readonly string name = new Guid(seat, 0, 0, new byte[8]).ToString("N");
    private readonly string waiting = Directory.CreateDirectory(Path.Combine(folder, "waiting")).FullName;
    /// <summary>
    /// The number of the other player's last command taken so far. Commands count from 1, and the
    /// count serves the one battle of this object.
    /// </summary>
    private int lastRead;

    // csharpier-ignore
    public IEnumerable<(string name, ServerCall call)> calls => [
        ("register_multiplayer_battle_request", (args, reply) =>
        {
            PvpOpponentHeroDataParser.HeroRecord[] team =
            [
                .. JsonSerializer.Deserialize<string[]>(args)!.Select(id => Describe(heroes.GetHeroBy(id)!)),
            ];
            // The team is written once, from this game's own heroes, and both games later read the
            // same file.
            Write(Path.Combine(waiting, name), JsonSerializer.Serialize(team));
            return Answer(reply, FindBattle());
        }),
        ("get_multiplayer_battle_config", (_, reply) => Answer(reply, FindBattle())),
        ("cancel_registered_multiplayer_request", (_, reply) =>
        {
            // Deleting a file that isn't there is no error, so cancelling also works after the
            // players have been led to a table.
            File.Delete(Path.Combine(waiting, name));
            return Answer(reply, "");
        }),
        ("add_command", (args, reply) =>
        {
            SendCommandRequest.CommandRecord command = ServerAnswer.Read<SendCommandRequest.CommandRecord>(args);
            Write(
                Path.Combine(folder, command.battle_id, $"{name}-{command.order}"),
                JsonSerializer.Serialize(new RemoteUserCommandsResponseParser.CommandRecord(command.order, command.type, command.args))
            );
            return Answer(reply, "");
        }),
        ("get_commands", (args, reply) => Answer(reply, TakeNews(JsonDocument.Parse(args).RootElement.GetProperty("battle_id").GetString()!))),
    ];

    /// <summary>
    /// The text is worked out by the caller before this starts, so only the reply is delayed, not
    /// the search or the reading of news.
    /// </summary>
    private static IEnumerator Answer(ServerReply reply, string json)
    {
        yield return Wait.Seconds(.1f); // the asker asks again at once
        reply.Give(json);
    }

    private static PvpOpponentHeroDataParser.HeroRecord Describe(IHero hero)
    {
        // Empty slots are left out, but the others keep their numbers: things in slots 0 and 2 are
        // listed with 0 and 2.
        PvpOpponentHeroInventoriesDataParser.InventoryRecord[] worn =
        [
            .. from slot in Enumerable.Range(0, hero.inventorySlotsTotal)
            let thing = hero.GetInventoryAt(slot)
            where thing is not null
            select new PvpOpponentHeroInventoriesDataParser.InventoryRecord(thing.id, thing.currentLevel, slot),
        ];
        return new(
            hero.id,
            hero.currentLevel,
            hero.experience,
            hero.GetLuck(false),
            hero.GetMight(false),
            hero.GetVitality(false),
            hero.GetDexterity(false),
            hero.GetRegeneration(false),
            hero.GetIntelligence(false),
            JsonSerializer.Serialize(worn)
        );
    }

    /// <summary>
    /// Waits for the other player and blocks the game meanwhile. Game time runs much faster than real time here, so the search's half
    /// minute would otherwise be over too soon.
    /// </summary>
    private string FindBattle()
    {
        string? battle = null;
        OtherThreads.WaitUntil(() => (battle = LeadToTable()) is not null);
        return JsonSerializer.Serialize(new MultiplayerOpponentsSearchResponseParser.SearchRecord(0, Describe(battle!)));
    }

    /// <summary>
    /// Brings the first two waiting players into one battle, whichever game calls this first. The battle is named after them.
    /// </summary>
    private string? LeadToTable()
    {
        // The length keeps out half-written files, whose ending makes them 36 long. Sorting is
        // needed because the order of a directory listing isn't guaranteed, and both games must
        // arrive at the same folder name.
        string[] players =
        [
            .. Directory.GetFiles(waiting).Select(file => Path.GetFileName(file)).Where(static file => file.Length == 32).Order().Take(2),
        ];
        if (players.Length == 2)
        {
            string battle = Directory.CreateDirectory(Path.Combine(folder, string.Join('-', players))).FullName;
            try
            {
                // Both games may move the same files at once. The one that comes too late finds a
                // file gone and stops, and the search below tells whether the battle is complete.
                foreach (string player in players)
                    File.Move(Path.Combine(waiting, player), Path.Combine(battle, player));
            }
            catch (FileNotFoundException) { }
        }
        // A battle counts only when both teams lie in its folder. Until then the result is null
        // and FindBattle looks again. More than one complete battle for this player would throw.
        return Directory
            .GetDirectories(folder, $"*{name}*")
            .SingleOrDefault(static battle => Path.GetFileName(battle).Split('-').All(player => File.Exists(Path.Combine(battle, player))));
    }

    private string Describe(string battle)
    {
        string id = Path.GetFileName(battle);
        string[] players = id.Split('-');
        // Taken from the first name, so both games get the same seed: seat 1 gives 1 << 8 = 256.
        // As a long it has room for all 32 bits of the seat after the shift.
        long seed = long.Parse(id[..8], NumberStyles.HexNumber, CultureInfo.InvariantCulture) << 8;
        // The place among the sorted names gives team 1 or 2, so the two games never get the same
        // one. The own heroes come first, then the other's.
        return JsonSerializer.Serialize(
            new MultiplayerBattleConfigParser.BattleRecord(
                id,
                seed,
                Array.IndexOf(players, name) + 1,
                File.ReadAllText(Path.Combine(battle, name)),
                File.ReadAllText(Path.Combine(battle, players.Single(player => player != name)))
            )
        );
    }

    /// <summary>
    /// Takes the other player's commands in order and stops at the first number that is missing.
    /// After 2, with files 3 and 4 there, it returns both and remembers 4; the next call gives an
    /// empty list until 5 appears.
    /// </summary>
    private string TakeNews(string battle)
    {
        string other = battle.Split('-').Single(player => player != name);
        List<string> news = [];
        while (Path.Combine(folder, battle, $"{other}-{lastRead + 1}") is var next && File.Exists(next))
        {
            news.Add(File.ReadAllText(next));
            lastRead++;
        }
        return $"[{string.Join(',', news)}]";
    }

    /// <summary>
    /// Writes under another name first and then renames, because the other process may look at any
    /// moment and must not read half a file. Overwriting lets a player register again.
    /// </summary>
    private static void Write(string path, string text)
    {
        string aside = path + ".new";
        File.WriteAllText(aside, text);
        File.Move(aside, path, overwrite: true);
    }
}
