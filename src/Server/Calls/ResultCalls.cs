using Viruzurive.Player.Online;
using Viruzurive.Server.Towns;

namespace Viruzurive.Server.Calls;

/// <summary>
/// Server calls about duel results: new ones and past ones. A new result is sent again until the player has confirmed it.
/// </summary>
public sealed class ResultCalls(WorldMemory memory, Visits visits, DuelCalls duels, Letters letters) : ObjectUnderProfiler, IServerCalls
{
    public IEnumerable<(string name, ServerCall call)> calls =>
        [
            ("pvp_async_finish_interrupted_battles", Settle),
            ("pvp_async_get_earliest_battle_result", TellEarliest),
            ("pvp_async_archive_battle_result", Archive),
            ("pvp_async_get_history", TellHistory),
        ];

    /// <summary>
    /// Fights the visits that are due. Nothing is stored meanwhile: if the game ends during the work, the next start finds the same visits.
    /// </summary>
    private IEnumerator Settle(string args, ServerReply reply)
    {
        duels.CloseOpenDuel();
        IReadOnlyList<Visit> fought = [];
        if (visits.FindDue() is { } job)
        {
            job.Start();
            yield return job.WaitFor();
            fought = job.fought;
        }
        visits.Book(fought);
        reply.Give();
    }

    private IEnumerator TellEarliest(string args, ServerReply reply)
    {
        reply.Give(memory.results is [{ } earliest, ..] ? ServerText.Write(earliest) : "");
        yield break;
    }

    /// <summary>Confirms results. An unknown one has been confirmed before, which is no error.</summary>
    private IEnumerator Archive(string args, ServerReply reply)
    {
        if (!ServerAnswer.TryRead(args, out ArchiveRecord? archived))
            yield break;
        memory.results = [.. memory.results.Where(result => result.battle_id != archived.id)];
        reply.Give();
    }

    private IEnumerator TellHistory(string args, ServerReply reply)
    {
        reply.Give(ServerText.Write(new HistoryRecord(Write(memory.attacks), Write(memory.visits))));
        yield break;
    }

    private string Write(IEnumerable<PastDuel> past) =>
        ServerText.Write(
            past.Select(duel => new EntryRecord(
                ServerText.Write(
                    new OpponentRecord(
                        letters.NameOf(duel.town, withMayor: false),
                        duel.place,
                        letters.HeroesOf(duel.town, duel.strength),
                        letters.BonusOf(duel.town, duel.bonus)
                    )
                ),
                duel.isWon,
                duel.points,
                duel.time * 1000L
            ))
        );

    private sealed record ArchiveRecord(string id);

    private sealed record HistoryRecord(string attacks, string defends);

    private sealed record EntryRecord(string info, bool victory, int points, long time);

    private sealed record OpponentRecord(string city, int rank, string defenders, string bonus);
}
