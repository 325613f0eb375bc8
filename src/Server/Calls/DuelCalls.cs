using System.Text.Json.Nodes;
using Viruzurive.Engine.Routines;
using Viruzurive.Player.Duels.Opponents;
using Viruzurive.Player.Duels.Results;
using Viruzurive.Player.Online;
using Viruzurive.Server.Towns;

namespace Viruzurive.Server.Calls;

/// <summary>Server calls for a duel at another town's gate, from the search to its end. There is only one duel at a time.</summary>
public sealed class DuelCalls(OtherTowns towns, WorldMemory memory, PlayersTown player, Letters letters) : ObjectUnderProfiler, IServerCalls
{
    private const float SecondsToLook = .4f,
        SecondsToFind = .6f;
    private const int EasierFirstTime = 6,
        RecoverableSeconds = 86_400;

    /// <summary>Whether the player won the last finished duel. Null once another duel has begun or one was abandoned.</summary>
    private bool? finishedWon;

    public IEnumerable<(string name, ServerCall call)> calls =>
        [
            ("pvp_async_start_battle", Start),
            ("pvp_async_continue_battle", Continue),
            ("pvp_async_finish_battle", Finish),
            ("pvp_async_check_battle_may_be_recovered", CheckRecoverable),
            ("pvp_async_recover_battle", Recover),
        ];

    /// <summary>
    /// Closes a duel that the player has abandoned. It counts as lost at the time of his last sign of life; a duel whose battle never began
    /// doesn't count.
    /// </summary>
    public void CloseOpenDuel()
    {
        if (memory.open is { beat: > 0 } left)
            Book(left, isWon: false, left.beat);
        memory.open = null;
        finishedWon = null;
    }

    private IEnumerator Start(string args, ServerReply reply)
    {
        if (!ServerAnswer.TryRead(args, out StartRecord? wanted))
            yield break;
        if (wanted.version > 0)
        {
            yield return Wait.Seconds(SecondsToFind);
            reply.Give(letters.Write(memory.open));
            yield break;
        }
        CloseOpenDuel();
        if (wanted.reward is { } reward)
            memory.reward = reward.ToJsonString();
        WorldState world = towns.Look();
        if ((wanted.opponent ?? wanted.bot)?.id is { Length: > 0 } id)
        {
            int asked = towns.NumberOf(id);
            if (asked >= 0)
                Open(asked, towns.PlaceOf(asked), world.level);
            reply.Give(
                letters.Write(
                    memory.open,
                    id == TesterCalls.AtHome ? PvpOpponentsSearchResponseParser.Online : PvpOpponentsSearchResponseParser.Nobody
                )
            );
            yield break;
        }
        if (wanted.use_tutor_bot > 0)
            OpenFirst(world.level);
        else
        {
            (int town, int place) = towns.FindOpponent();
            Open(town, place, world.level);
        }
        yield return Wait.Seconds(SecondsToLook);
        reply.Give(new JsonObject { ["status"] = PvpOpponentsSearchResponseParser.StillSearching }.ToJsonString());
    }

    private IEnumerator Continue(string args, ServerReply reply)
    {
        if (memory.open is not { } open)
            yield break;
        memory.open = open with { beat = towns.now };
        reply.Give();
    }

    /// <summary>
    /// Books the duel's result. A repeated call means that the first answer got lost: it gets the same answer, and nothing is booked twice.
    /// </summary>
    private IEnumerator Finish(string args, ServerReply reply)
    {
        if (!ServerAnswer.TryRead(args, out FinishRecord? finish))
            yield break;
        bool isWon = finish.aggressor_win > 0;
        if (memory.open is { } open)
        {
            Book(open, isWon, towns.now);
            memory.open = null;
            finishedWon = isWon;
        }
        if (finishedWon == isWon)
            reply.Give();
    }

    private IEnumerator CheckRecoverable(string args, ServerReply reply)
    {
        reply.Give(new JsonObject { ["can_recover"] = FindRecoverable(args) is not null }.ToJsonString());
        yield break;
    }

    private IEnumerator Recover(string args, ServerReply reply)
    {
        if (FindRecoverable(args) is { } open)
            reply.Give(letters.Write(open));
        yield break;
    }

    private OpenDuel? FindRecoverable(string args) =>
        ServerAnswer.TryRead(args, out RecoverRecord? wanted)
        && memory.open is { } open
        && open.id == wanted.bid
        && towns.now - open.begun < RecoverableSeconds
            ? open
            : null;

    private void Open(int town, int place, double level) =>
        Open(town, place, OtherTowns.StrengthAt(place, level), Places.BonusLevel(place));

    private void OpenFirst(double level) =>
        Open(towns.NumberOf(TownsConfigLoader.First), player.standing.rank, (int)Math.Round(level - EasierFirstTime), bonus: 0);

    private void Open(int town, int place, int strength, int bonus)
    {
        memory.counters = memory.counters with { searches = memory.counters.searches + 1 };
        Standing standing = player.standing;
        // Results that the player hasn't confirmed yet count towards his glory. A defeat can't cost more glory than he has.
        int points = Math.Max(0, standing.points + memory.results.Sum(static result => result.glory));
        Glory glory = Glory.Read(memory.reward);
        memory.open = new(
            $"w{memory.counters.searches}",
            town,
            strength,
            bonus,
            place,
            glory.For(standing.rank, place, attackerWon: true).attacker,
            Math.Max(-points, glory.For(standing.rank, place, attackerWon: false).attacker),
            towns.now,
            beat: 0
        );
    }

    private void Book(OpenDuel duel, bool isWon, int time)
    {
        int points = isWon ? duel.vp : duel.lp;
        memory.results =
        [
            .. memory.results,
            new PvpBattleResultResponseParser.ResultRecord(duel.id, time * 1000L, points, is_attack: true),
        ];
        memory.RememberAttack(new(duel.town, duel.strength, duel.bonus, duel.place, isWon, points, time));
        memory.counters = memory.counters.CountAttack(isWon);
        memory.met = memory.met with { lostInARow = isWon ? 0 : memory.met.lostInARow + 1 };
    }

    /// <param name="version">The search that the call asks about; 0 begins a new search.</param>
    private sealed record StartRecord(
        JsonNode? reward = null,
        int use_tutor_bot = 0,
        TargetRecord? opponent = null,
        TargetRecord? bot = null,
        int version = 0
    );

    private sealed record TargetRecord(string id);

    private sealed record FinishRecord(int aggressor_win);

    private sealed record RecoverRecord(string bid);
}
