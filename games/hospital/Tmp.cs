namespace Lumipa.Hospital; sealed class Tmp : Component { }
