using System.Text.Json;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Common.Stores;
using Viruzurive.Player.Online;

namespace Viruzurive.Metagame.BattleSetup;

/// <summary>The save of a battle that the player hasn't ended, kept on his device.</summary>
public static class BattleInProgress
{
    private const string FlagKey = "IsBattleInProgress";
    private const string SaveKey = "BattleInProgressSetings";
    private const string PlayerKey = "BattleInProgressPlayer";

    public static bool Exists(IPreferences preferences) => preferences.GetBool(FlagKey);

    /// <summary>Whether the player who fights it is the one who plays now. Another one may have signed in on this device since.</summary>
    public static bool IsOwn(IPreferences preferences) =>
        preferences.GetText(PlayerKey) == preferences.GetText(CachedUserIdProvider.UserId);

    public static string Read(IPreferences preferences) => preferences.GetText(SaveKey);

    /// <exception cref="JsonException"/>
    public static TSave Read<TSave>(IPreferences preferences)
        where TSave : BattleSave => JsonSerializer.Deserialize<TSave>(Read(preferences)) ?? throw new JsonException("The save is empty.");

    public static void Write(IPreferences preferences, string save)
    {
        preferences.SetBool(FlagKey, true);
        preferences.SetText(SaveKey, save);
        preferences.SetText(PlayerKey, preferences.GetText(CachedUserIdProvider.UserId));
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
