/*
 * Fills one line of the table of records with a player's place, city name and record, and marks
 * the line if it is the player's own.
 */
using System.Globalization;
using Viruzurive.Core.Lifetime;

namespace Viruzurive.PlayerView.Profile.Records;

public sealed class TopPlayerItem : ComponentUnderProfiler
{
    public required Label placeLabel { get; init; }
    public required Label cityNameLabel { get; init; }
    public required Label recordValue { get; init; }

    /// <summary>The background of the player's own line.</summary>
    public SceneObject? userSelection { get; init; }

    /// <summary>The text style of the player's own name.</summary>
    public required TextStyle userStyle { get; init; }
    public required TextStyle othersStyle { get; init; }

    public void FillWith(IPlayerRecordInfo info)
    {
        placeLabel.text = info.playerPlace.ToString(CultureInfo.InvariantCulture);
        cityNameLabel.text = info.playerName;
        recordValue.text = info.record.ToString(CultureInfo.InvariantCulture);
        // Set both ways, as the same line may be filled again for another player, and the last
        // highlight must not stay.
        if (userSelection is not null)
            userSelection.active = info.isUserPlayer;
        cityNameLabel.style = info.isUserPlayer ? userStyle : othersStyle;
    }
}
