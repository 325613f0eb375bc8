/*
 * Fills a card with a profile's details and reports a click on its button, passing the card
 * itself. FillWith also keeps the profile's id, from which ProfilesSelectorView learns who was
 * chosen, so it has to run before a click can mean anything.
 */
using System.Globalization;
using Viruzurive.Core.Lifetime;

namespace Viruzurive.PlayerView.Profile.Accounts;

/// <summary>One of two profiles, as a card with a button.</summary>
public sealed class ProfileInfoItem : ComponentUnderProfiler
{
    public event Action<ProfileInfoItem>? OnSelected;

    public required Label cityNameLabel { get; init; }
    public required LocalizedText cityLevelLabel { get; init; }
    public required Label goldAmountLabel { get; init; }
    public string userProfileId { get; private set; } = "";

    public void FillWith(IUserProfileInfo info)
    {
        userProfileId = info.userId;
        cityNameLabel.text = info.cityName;
        // The number goes into the translated text as a parameter, so the words around it stay
        // with the translation.
        cityLevelLabel.SetParameter("VALUE", info.cityLevel.ToString(CultureInfo.InvariantCulture));
        goldAmountLabel.text = info.goldTotal.ToString(CultureInfo.InvariantCulture);
    }

    public void SelectButtonClicked() => OnSelected?.Invoke(this);
}
