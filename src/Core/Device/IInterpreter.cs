namespace Viruzurive.Core.Device;

public interface IInterpreter
{
    /// <returns>
    /// The text of a key such as "default/ID_DEFAULT_CITY_NAME" in the player's language, or the key itself when there is none.
    /// </returns>
    string Translate(string key);
}
