/*
 * Saves each spell's level in the profile under a key of its own. Availability isn't stored but
 * follows from the level, so setting 0 takes the spell away.
 */
using Viruzurive.Player.Storage;

namespace Viruzurive.Player.SpellBook;

public sealed class SpellBookStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : UserDataStorage(data, disk, STORAGE_ID),
        ISpellBookStorage
{
    public const string STORAGE_ID = "spellbook";

    public int GetSpellLevel(string spellId) => GetInt(GetKey(spellId));

    public void SetSpellLevel(string spellId, int level) => SetInt(GetKey(spellId), level);

    public bool IsSpellAvailable(string spellId) => GetSpellLevel(spellId) > 0;

    /// <summary>
    /// Upper case makes the spelling irrelevant: "fireball" and "FireBall" share the key
    /// SB_FIREBALL.
    /// </summary>
    private static string GetKey(string spellId) => $"SB_{spellId}".ToUpperInvariant();
}
