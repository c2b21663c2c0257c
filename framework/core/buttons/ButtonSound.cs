namespace Purlo.Module;

static class ButtonSound
{
    public static void Play() { }
}
