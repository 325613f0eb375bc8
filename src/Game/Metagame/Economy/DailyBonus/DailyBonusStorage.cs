/*
 * Keeps the last bonus day and the time it was taken in the user's data section named by
 * STORAGE_ID. Both read -1 until something is written.
 */
using Viruzurive.Game.Metagame.Profile.Storage;

namespace Viruzurive.Game.Metagame.Economy.DailyBonus;

public sealed class DailyBonusStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : UserDataStorage(data, disk, STORAGE_ID), IDailyBonusStorage
{
    public const string STORAGE_ID = "daily_bonus";

    public int lastDayNumber { get => GetInt("DBLD", -1); set => SetInt("DBLD", value); }
    public long lastTakeTime { get => GetLong("DBLT", -1); set => SetLong("DBLT", value); }
}
