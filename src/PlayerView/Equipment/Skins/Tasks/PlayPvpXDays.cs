/*
 * Follows a run of days with at least one battle against another player. Each such battle is
 * compared with the end of the day of the previous one: the same day leaves the run alone, the
 * next day lengthens it, and a longer pause starts it again at 1. When a lengthened run reaches
 * needDays, the task's count goes up. The run and the time of the last battle are saved beside
 * that count.
 */
using System.Globalization;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Skins;
using Viruzurive.Core.Device;
using Viruzurive.Player.Heroes.Equipment.Skins;
using Viruzurive.Player.Storage;

namespace Viruzurive.PlayerView.Equipment.Skins.Tasks;

/// <summary>A battle against another player on each of several days in a row. A day ends at the player's midnight.</summary>
public sealed class PlayPvpXDays(HeroSkinParametersConfig.Record record, IClock clock, ISystemInfoStorage systemInfoStorage)
    : HeroSkinTask(record)
{
    private const int secondsInDay = 86400;
    private const string TimeKey = "t",
        DayKey = "d",
        OldStartKey = "s";

    private readonly int needDays = Read(record.custom);
    private int currentDay,
        lastBattleTs;

    /// <summary>
    /// Negative while the day of the last battle lasts. With no timezone offset, a battle at 90000
    /// belongs to a day that ends at 172800: at 100000 this gives -72800, at 180000 it gives 7200,
    /// and at 260000 it gives 87200, which breaks the run.
    /// </summary>
    private int sinceEndOfLastDay => clock.gameTime - EndOfDay(lastBattleTs);

    public override void OnEvent(IHeroSkinEvent? ev)
    {
        if (ev is not BattleStartEvent { battleType: BattleType.PvpAttack or BattleType.PvpDefence })
            return;
        // Must be read before lastBattleTs is overwritten, since it is computed from that field.
        int gap = sinceEndOfLastDay;
        lastBattleTs = clock.gameTime;
        if (gap > secondsInDay)
            currentDay = 1;
        else if (gap >= 0 && ++currentDay >= needDays)
        {
            // Complete raises OnChanged itself, so returning here avoids raising it twice.
            Complete();
            return;
        }
        Changed();
    }

    public override void Load(HeroSkinTaskContent data)
    {
        base.Load(data);
        (lastBattleTs, currentDay) = (data.ReadInt(TimeKey), data.ReadInt(DayKey));
        // Converts saved data that holds the start of the run instead of its length. A last battle
        // more than two days ago drops the run; otherwise the whole days since the start become
        // its length, so 3.5 days give 3. Save doesn't write this key.
        if (data.ReadInt(OldStartKey) is var start and not 0)
            (currentDay, lastBattleTs) =
                (clock.gameTime - lastBattleTs) / (double)secondsInDay > 2
                    ? (0, 0)
                    : ((int)Math.Floor((clock.gameTime - start) / (double)secondsInDay), clock.gameTime);
        currentDay = Math.Max(0, currentDay);
    }

    public override HeroSkinTaskContent Save()
    {
        HeroSkinTaskContent content = base.Save();
        content.WriteInt(TimeKey, lastBattleTs);
        content.WriteInt(DayKey, currentDay);
        return content;
    }

    /// <summary>
    /// Shows a broken run as 0 at once, although currentDay itself changes only at the next battle.
    /// </summary>
    protected override string SubCreateDesc(string src, IInterpreter interpreter) =>
        src.Replace(
            Custom,
            string.Create(CultureInfo.InvariantCulture, $"{needDays} ({(sinceEndOfLastDay <= secondsInDay ? currentDay : 0)}/{needDays})")
        );

    /// <summary>
    /// Days are cut in local time and the result is shifted back. With an offset of 3600, time
    /// 90000 is 93600 locally, in the day that ends at 172800, so the result is 169200. The sum is
    /// made in long so that it can't overflow.
    /// </summary>
    private int EndOfDay(int time)
    {
        long local = (long)time + systemInfoStorage.timezoneOffset;
        return (int)((Math.DivRem(local, secondsInDay).Quotient + 1) * secondsInDay - systemInfoStorage.timezoneOffset);
    }
}
