/*
 * Numbers the faces in the order of the array in Fonts, which they index.
 */
namespace Viruzurive.Engine.Text;

public enum Face
{
    Title,
    Body,
    Bold,
}
