using System.Runtime.InteropServices;
namespace Toybox;

/// <summary>Room for a sound while it is being made, silent at first. The system has it back at once; arrays that are lent would be kept for each processor, and a tune has hundreds of notes.</summary>
readonly unsafe struct Tape<T>(int length) : IDisposable where T : unmanaged
{
    readonly T* samples = (T*)NativeMemory.AllocZeroed((nuint)length, (nuint)sizeof(T));
    public Span<T> Samples => new(samples, length);
    public void Dispose() => NativeMemory.Free(samples);
}
