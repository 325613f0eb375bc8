using System.Globalization;
using System.Text.Json;
using Viruzurive.Core.Device;
using Viruzurive.Player.Online;
using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Duels.Opponents;

public interface IPvpOpponentNameBuilder
{
    /// <exception cref="JsonException"/>
    string BuildFrom(string? opponentEncodedName);
}

/// <summary>Makes the name of an opponent's town. A town with the same name as the player's own is told apart by its number.</summary>
public sealed class PvpOpponentNameBuilder(IInterpreter interpreter, IUserInfoStorage userInfoStorage)
    : ObjectUnderProfiler,
        IPvpOpponentNameBuilder
{
    private string defaultName => interpreter.Translate("default/ID_DEFAULT_CITY_NAME");

    public string BuildFrom(string? opponentEncodedName)
    {
        if (opponentEncodedName is null or "")
            return defaultName;
        NameRecord town = ServerAnswer.Read<NameRecord>(opponentEncodedName);
        string name = town.n.Length == 0 ? defaultName : town.n;
        return town.n == userInfoStorage.cityName ? string.Create(CultureInfo.InvariantCulture, $"{name} #{town.i}") : name;
    }

    /// <param name="n">The town's name, as its player has written it.</param>
    /// <param name="i">The number by which the server knows the town.</param>
    public sealed record NameRecord(string n, int i);
}
