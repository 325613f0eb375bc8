namespace Viruzurive.Core.Windows.Kit;

/// <summary>The lines of a window in which the player sets something.</summary>
public static class KitSettings
{
    public const float RowHeight = 48;

    /// <summary>An icon and a name at the left; what is set stands at the right.</summary>
    public static Transform AddSettingRow(this Transform content, string icon, string nameKey)
    {
        Row row = content.AddRow(12, nameKey).Taking(height: RowHeight);
        row.transform.AddIcon(icon);
        row.transform.AddText(TextStyles.Label, nameKey).Taking(share: 1);
        return row.transform;
    }

    public static SwitchableButton AddSettingSwitch(this Transform content, string icon, string nameKey)
    {
        Transform row = content.AddSettingRow(icon, nameKey);
        Label state = row.AddText(TextStyles.Quiet, align: new(1, .5f));
        Image picture = row.AddPicture("field/toggle/off", name: "Switch");
        picture.blocksPointer = true;
        Button button = picture.sceneObject.AddClicking(new Button { image = picture, countsDoubleAsOne = true });
        return row.sceneObject.Add(new SwitchableButton { button = button, buttonText = state.Get<LocalizedText>() });
    }
}
