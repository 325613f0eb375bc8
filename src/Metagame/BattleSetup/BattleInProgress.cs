using System.Text.Json;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Common.Stores;

namespace Viruzurive.Metagame.BattleSetup;

/// <summary>The save of a battle that the player hasn't ended, kept on his device.</summary>
public static class BattleInProgress
{
    private const string FlagKey = "IsBattleInProgress";
    private const string SaveKey = "BattleInProgressSetings";

    public static bool Exists(IPreferences preferences) => preferences.GetBool(FlagKey);

    public static string Read(IPreferences preferences) => preferences.GetText(SaveKey);

    /// <exception cref="JsonException"/>
    public static TSave Read<TSave>(IPreferences preferences)
        where TSave : BattleSave => JsonSerializer.Deserialize<TSave>(Read(preferences)) ?? throw new JsonException("The save is empty.");

    public static void Write(IPreferences preferences, string save)
    {
        preferences.SetBool(FlagKey, true);
        preferences.SetText(SaveKey, save);
    }

    public static void Write<TSave>(IPreferences preferences, TSave save)
        where TSave : BattleSave => Write(preferences, JsonSerializer.Serialize(save));

    /// <summary>Forgets the battle, with the state of its match.</summary>
    public static void Clear(IPreferences preferences)
    {
        preferences.SetText(IngameSaveManager.GetSlotKey(0), "");
        preferences.SetBool(FlagKey, false);
        preferences.SetText(SaveKey, "");
    }
}
