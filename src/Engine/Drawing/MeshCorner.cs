/*
 * Pairs a point with its colour; Mesh takes three in a row as one triangle.
 */
namespace Viruzurive.Engine.Drawing;

public readonly record struct MeshCorner(Vector2 At, Tint Tint);
