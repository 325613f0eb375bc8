using ProtoBuf;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Stores;

namespace Viruzurive.Battle.Rules.Saves;

/// <summary>Keeps the battle in progress on the device, so that one that was interrupted at any step goes on there.</summary>
public sealed class IngameSaveManager : ObjectUnderProfiler
{
    private const string BattleInProgress = "IsBattleInProgress";

    private readonly IPreferences preferences;
    private readonly Func<float> runningTime;
    private float lastSaveTs;

    /// <param name="runningTime">Seconds since the game was started.</param>
    public IngameSaveManager(IPreferences preferences, Func<float> runningTime)
    {
        (this.preferences, this.runningTime) = (preferences, runningTime);
        _ = Task.Run(SaveFormat.Prepare);
    }

    public static string GetSlotKey(int slot) => $"INGAME_{slot}";

    /// <summary>Saves the battle in progress. Does nothing in a battle that can't be resumed.</summary>
    public void Save(int slot, Context context, TimeOutSave? timeOut)
    {
        if (CurrentBattle.injection.isSaveAvailable)
            InternalSave(slot, context, timeOut);
    }

    public void InternalSave(int slot, Context context, TimeOutSave? timeOut)
    {
        lastSaveTs = runningTime();
        MatchSave save = context.match.IngameSave();
        save.context = context.IngameSave();
        save.timeOut = timeOut;
        save.doubleExperienceMode = CurrentBattle.injection.x2ExpModeEnabled;
        preferences.SetText(GetSlotKey(slot), Convert.ToBase64String(SaveFormat.Write(save)));
    }

    /// <returns>None when no battle is in progress, or when what is kept of it can't be read.</returns>
    public MatchSave? Load(int slot)
    {
        if (!preferences.GetBool(BattleInProgress))
        {
            ClearSlot(slot);
            return null;
        }
        string text = preferences.GetText(GetSlotKey(slot));
        if (text.Length == 0)
            return null;
        try
        {
            return SaveFormat.Read(Convert.FromBase64String(text));
        }
        catch (Exception unreadable)
            when (unreadable is FormatException or ProtoException or IOException or OverflowException or InvalidOperationException)
        {
            ClearSlot(slot);
            return null;
        }
    }

    public void ClearSlot(int slot) => preferences.SetText(GetSlotKey(slot), "");

    public float GetTimeFromLastSave() => runningTime() - lastSaveTs;
}
