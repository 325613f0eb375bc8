using Viruzurive.Engine.Pictures;

namespace Viruzurive.Engine.Text;

/// <summary>Knows the pictures that stand between letters.</summary>
public interface IInlinePictures
{
    /// <param name="sheet">The sheet's name. It is empty when the text names none: &lt;sprite name="wind"&gt;.</param>
    /// <param name="picture">The picture's name, or its number in the sheet: &lt;sprite="currencies" index=2&gt;.</param>
    Sprite? Find(string sheet, string picture);
}
